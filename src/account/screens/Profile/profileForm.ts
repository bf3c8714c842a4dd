import { isEmail, isRequired, type Validator } from '@/design/inputs';
import { isEmployee } from '@/Services';
import { COUNTRIES_REQUIRING_STATES } from '@/Talk';

/** In the order in which changes are reported. */
const fields = ['firstName', 'lastName', 'emailAddress', 'location', 'department', 'country', 'state'] as const;

export type ProfileField = (typeof fields)[number];

/** What is absent has neither been loaded nor touched. */
export type ProfileValues = Partial<Record<ProfileField, string>>;

interface User {
  firstName: string | null;
  lastName: string | null;
  email: string | null;
  locationData: { id: string } | null;
  departmentData: { id: string } | null;
}

/** Country and state come by themselves, and `userId` with them. */
interface Location {
  userId?: string;
  country?: string;
  state?: string;
}

export const readProfile = (user: User | null | undefined, { userId, country = '', state = '' }: Location) => ({
  ...(user && {
    firstName: user.firstName ?? '',
    lastName: user.lastName ?? '',
    emailAddress: user.email ?? '',
    location: user.locationData?.id,
    department: user.departmentData?.id,
  }),
  ...(userId && { country, state }),
});

interface Work {
  userType: number | null | undefined;
  isSingleSignOn: boolean;
  groupFileFields: readonly ({ fileMappingField: string | null } | null)[] | null | undefined;
}

/** Guests keep the address that they were invited by, and some organisations send those of their people themselves. */
export const canChangeEmail = ({ userType, isSingleSignOn, groupFileFields }: Work) =>
  isEmployee(userType) && !(isSingleSignOn && groupFileFields?.some((field) => field?.fileMappingField === 'email'));

export const canChangeDivision = (userType: unknown, features: readonly (string | null)[] | null | undefined) =>
  isEmployee(userType) && (features?.includes('DEPARTMENT_LOCATION_SELECTION') ?? false);

export const needsState = ({ country = '' }: ProfileValues) => COUNTRIES_REQUIRING_STATES.includes(country);

export const changeField = (values: ProfileValues, name: ProfileField, value: string): ProfileValues => ({
  ...values,
  [name]: value,
  ...(name === 'country' && { state: '' }),
});

export const withoutField = (values: ProfileValues, name: ProfileField): ProfileValues =>
  Object.fromEntries(Object.entries(values).filter(([field]) => field !== name));

/** As the fields do once they are left. */
export const trimFields = (values: ProfileValues): ProfileValues =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, value.trim()]));

export const getChangedFields = (values: ProfileValues, saved: ProfileValues) =>
  fields.filter((name) => values[name] !== saved[name]);

export const getEdits = (values: ProfileValues, saved: ProfileValues): ProfileValues =>
  Object.fromEntries(getChangedFields(values, saved).map((name) => [name, values[name]]));

/**
 * Whether the service has all of it. A new address isn't in the record before it's confirmed: there, what was changed
 * along with it speaks for it.
 */
export const isSaved = (values: ProfileValues, now: ProfileValues, saved: ProfileValues) =>
  getChangedFields(values, now)
    .filter((name) => values[name] !== undefined)
    .every((name) => name === 'emailAddress' && getChangedFields(values, saved).some((other) => other !== name));

const validators: Partial<Record<ProfileField, readonly (() => Validator)[]>> = {
  firstName: [isRequired],
  lastName: [isRequired],
  emailAddress: [isRequired, isEmail],
};

/** What is wrong with the changes. An old value may stay, whatever it is. */
export const findErrors = (values: ProfileValues, saved: ProfileValues): ProfileValues =>
  Object.fromEntries(
    getChangedFields(values, saved).flatMap((name) => {
      const [error] = (validators[name] ?? []).map((create) => create()(values[name])).filter(Boolean);
      return error ? [[name, error]] : [];
    }),
  );

export const toUserInput = (values: ProfileValues, saved: ProfileValues) => {
  const { emailAddress, location, department, ...others } = values;
  return {
    ...others,
    locationId: location,
    departmentId: department,
    // Each time it is sent, the service mails a link to confirm it.
    ...(emailAddress !== saved.emailAddress && { emailAddress }),
  };
};
