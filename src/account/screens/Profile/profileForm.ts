import { isEmail, isRequired, type Validator } from '@/design/inputs';
import { isEmployee } from '@/Services';
import { COUNTRIES_REQUIRING_STATES } from '@/Talk';

/** Fields of the profile, in the order in which changes are reported to analytics. */
const fields = ['firstName', 'lastName', 'emailAddress', 'location', 'department', 'country', 'state'] as const;

export type ProfileField = (typeof fields)[number];

/** Values of the profile form. A field is missing until it has been loaded or edited. */
export type ProfileValues = Partial<Record<ProfileField, string>>;

interface User {
  firstName: string | null;
  lastName: string | null;
  email: string | null;
  locationData: { id: string } | null;
  departmentData: { id: string } | null;
}

/** Country and state of the user, which a separate query loads. `userId` is missing until that query has completed. */
interface UserLocation {
  userId?: string;
  country?: string;
  state?: string;
}

export const createProfileValues = (
  user: User | null | undefined,
  { userId, country = '', state = '' }: UserLocation,
) => ({
  ...(user && {
    firstName: user.firstName ?? '',
    lastName: user.lastName ?? '',
    emailAddress: user.email ?? '',
    location: user.locationData?.id,
    department: user.departmentData?.id,
  }),
  ...(userId && { country, state }),
});

interface EmailConditions {
  userType: number | null | undefined;
  isSingleSignOn: boolean;
  /** Columns of the file with which the organisation manages its employees. */
  groupFileFields: readonly ({ fileMappingField: string | null } | null)[] | null | undefined;
}

/**
 * Guests must keep the email address to which they were invited. Employees must keep theirs if their organisation
 * manages email addresses. `groupFileFields` is undefined until the organisation has loaded.
 */
export const canChangeEmail = ({ userType, isSingleSignOn, groupFileFields }: EmailConditions) => {
  const isManaged =
    groupFileFields === undefined || groupFileFields?.some((field) => field?.fileMappingField === 'email');
  return isEmployee(userType) && !(isSingleSignOn && isManaged);
};

export const canChangeLocationAndDepartment = (
  userType: unknown,
  features: readonly (string | null)[] | null | undefined,
) => isEmployee(userType) && (features?.includes('DEPARTMENT_LOCATION_SELECTION') ?? false);

export const isStateRequired = ({ country = '' }: ProfileValues) => COUNTRIES_REQUIRING_STATES.includes(country);

export const changeProfileField = (values: ProfileValues, name: ProfileField, value: string): ProfileValues => ({
  ...values,
  [name]: value,
  ...(name === 'country' && { state: '' }),
});

export const removeProfileField = (values: ProfileValues, name: ProfileField): ProfileValues =>
  Object.fromEntries(Object.entries(values).filter(([field]) => field !== name));

/** Trims all values, because the text fields trim their text only when they lose focus. */
export const trimProfileValues = (values: ProfileValues): ProfileValues =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, value.trim()]));

export const getChangedProfileFields = (values: ProfileValues, saved: ProfileValues) =>
  fields.filter((name) => values[name] !== saved[name]);

export const getChangedProfileValues = (values: ProfileValues, saved: ProfileValues): ProfileValues =>
  Object.fromEntries(getChangedProfileFields(values, saved).map((name) => [name, values[name]]));

/**
 * Returns whether the server has saved the submitted changes. The server stores a new email address only after the user
 * has confirmed it, so the other changed fields decide the result. If only the email address has changed, returns
 * `false` until the user has confirmed it.
 */
export const areProfileChangesSaved = (
  submitted: ProfileValues,
  onServer: ProfileValues,
  beforeEdit: ProfileValues,
) => {
  const hasOtherChanges = getChangedProfileFields(submitted, beforeEdit).some((name) => name !== 'emailAddress');
  return getChangedProfileFields(submitted, onServer)
    .filter((name) => submitted[name] !== undefined)
    .every((name) => name === 'emailAddress' && hasOtherChanges);
};

const validators: Partial<Record<ProfileField, readonly (() => Validator)[]>> = {
  firstName: [isRequired],
  lastName: [isRequired],
  emailAddress: [isRequired, isEmail],
};

/**
 * Validates only the changed fields. An old value that is no longer valid must not prevent the user from saving other
 * fields.
 */
export const findProfileErrors = (values: ProfileValues, saved: ProfileValues): ProfileValues =>
  Object.fromEntries(
    getChangedProfileFields(values, saved).flatMap((name) => {
      const [error] = (validators[name] ?? []).map((create) => create()(values[name])).filter(Boolean);
      return error ? [[name, error]] : [];
    }),
  );

export const createProfileMutationInput = (values: ProfileValues, saved: ProfileValues) => {
  const { emailAddress, location, department, ...others } = values;
  return {
    ...others,
    locationId: location,
    departmentId: department,
    // Omits an unchanged email address, because the server sends a confirmation link to each address that it receives.
    ...(emailAddress !== saved.emailAddress && { emailAddress }),
  };
};
