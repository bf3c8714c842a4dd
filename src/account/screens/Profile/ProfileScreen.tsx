import { useQuery } from '@apollo/client/react';

import { logException } from '@/app/logging';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { FormPage } from '@/Common/forms';
import { withStoredSubdomain } from '@/Common/withStoredSubdomain';
import { isEmail, RequiredTextInput } from '@/design/inputs';
import { useTranslation } from '@/localisation';
import { isEmployee, withSubdomainDivisions, withUserType } from '@/Services';
import useUserEntitlements from '@/Services/entitlements';
import { USER_QUERY } from '@/Services/User/user.services';
import { useLocationData } from '@/Talk';

import { useIsSSOUser } from '../useIsSSOUser';
import { EmailInfoButton } from './EmailInfoButton';
import {
  canChangeLocationAndDepartment,
  canChangeEmail,
  isStateRequired,
  type ProfileField,
  createProfileValues,
} from './profileForm';
import { CountryAndStateFields } from './CountryAndStateFields';
import { useEmailConfirmation } from './useEmailConfirmation';
import { useProfileForm } from './useProfileForm';
import { WorkFields, type WorkFieldsProps } from './WorkFields';

interface Props extends Partial<Pick<WorkFieldsProps, 'locations' | 'departments'>> {
  groupFileFields?: readonly ({ fileMappingField: string | null } | null)[] | null;
  userType?: number | null;
}

const Profile = ({ locations, departments, groupFileFields, userType }: Props) => {
  const { t } = useTranslation('account');
  const isSingleSignOn = useIsSSOUser();
  const { tevoliTalk } = useUserEntitlements().entitlements;
  const answer = useQuery(USER_QUERY, { fetchPolicy: 'network-only' });
  const user = answer.data?.user;
  const form = useProfileForm(createProfileValues(user, useLocationData()));
  const { values, errors } = form;

  const states = useDataStates(answer, ({ loading, isOffline }) => {
    if (user) return 'content';
    if (isOffline) return 'offline';
    return loading ? 'placeholder' : 'error';
  });

  const showConfirmedAddress = async () => {
    await answer.refetch().catch(logException);
    form.resetField('emailAddress');
  };
  const confirmation = useEmailConfirmation(() => void showConfirmedAddress());

  const save = () => {
    confirmation.reset();
    void form.save();
  };

  const getTextField = (name: ProfileField) => ({
    name,
    value: values[name] ?? '',
    error: errors[name],
    onChangeText: ({ value }: { value: string }) => form.change(name, value),
    onValidationFail: ({ error }: { error: string }) => form.setError(name, error),
    onValidationPass: () => form.clearError(name),
  });

  const isKnownGuest = userType != null && !isEmployee(userType);
  const isStateMissing = tevoliTalk && isStateRequired(values) && !values.state;

  return (
    <DataStates {...states}>
      <FormPage
        message={confirmation.message ?? form.message}
        submitButton={{
          accessibilityHint: '',
          accessibilityLabel: t('profile.form.submit_button_a11y_label'),
          disabled: Object.keys(errors).length > 0 || isStateMissing || !form.hasChanges,
          loading: form.isSaving,
          onPress: save,
          title: t('profile.form.submit_button_text'),
        }}
      >
        <RequiredTextInput
          {...getTextField('firstName')}
          autoComplete="given-name"
          label={t('profile.form.first_name_input_label')}
        />
        <RequiredTextInput
          {...getTextField('lastName')}
          autoComplete="family-name"
          label={t('profile.form.last_name_input_label')}
        />
        <RequiredTextInput
          {...getTextField('emailAddress')}
          autoCapitalize="none"
          autoComplete="email"
          editable={canChangeEmail({ userType, isSingleSignOn, groupFileFields })}
          inputMode="email"
          label={t('profile.form.email_input_label')}
          labelIcon={isKnownGuest && <EmailInfoButton />}
          validators={[isEmail()]}
        />
        {canChangeLocationAndDepartment(userType, user?.features) && (
          <WorkFields departments={departments} form={form} locations={locations} />
        )}
        {tevoliTalk && <CountryAndStateFields form={form} />}
      </FormPage>
    </DataStates>
  );
};

export const ProfileScreen = withStoredSubdomain(withSubdomainDivisions(withUserType(Profile)));
