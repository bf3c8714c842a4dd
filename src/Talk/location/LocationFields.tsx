import { useFormik } from 'formik';
import { StyleSheet } from 'react-native';

import { useFormSubmission } from '@/Common/forms';
import { Alert } from '@/design/Alert';
import { Button, ButtonVariant } from '@/design/Button';
import { Select } from '@/design/Select';
import { useTranslation } from '@/localisation';

import type { UserLocation } from './readUserLocation';
import { userLocationSender } from './userLocationSender';
import { CANADA, getStatesForCountry } from './states';
import { type PractitionerCountry, getCountryById } from './usePractitionerCountries';

export interface LocationFieldsProps {
  countries: readonly PractitionerCountry[];
  userId: string;
  storedLocation: UserLocation;
  onSubmitSuccess?: (country: string, state: string) => void;
  ctaButtonText?: string;
}

const getCountryOptions = (countries: readonly PractitionerCountry[]) =>
  countries
    .map(({ id, name }) => ({ label: name, value: id }))
    .sort((one, other) => one.label.localeCompare(other.label));

export const LocationFields = ({
  countries,
  userId,
  storedLocation,
  onSubmitSuccess,
  ctaButtonText,
}: LocationFieldsProps) => {
  const { t } = useTranslation('talk');
  const { submit, isSending, message } = useFormSubmission(userLocationSender, {
    onDone: (saved) => onSubmitSuccess?.(saved.country, saved.state),
  });

  const { initialValues, values, touched, setValues, setFieldTouched, submitForm } = useFormik({
    enableReinitialize: true,
    initialValues: {
      countryId: countries.find(({ name }) => name === storedLocation.country)?.id ?? '',
      state: (storedLocation.requiresState && storedLocation.state) || '',
    },
    onSubmit: ({ state }) => void submit({ userId, country, state }),
  });

  const country = getCountryById(countries, values.countryId)?.name ?? '';
  const states = getStatesForCountry(country);
  const hasStates = states.length > 0;
  const isStateMissing = hasStates && !states.some(({ value }) => value === values.state);
  const area = country === CANADA ? 'province' : 'state';

  const change = (field: keyof typeof values, changed: typeof values) => {
    void setValues(changed);
    void setFieldTouched(field);
  };

  return (
    <>
      <Select
        error={touched.countryId && !country ? 'Country ID is required' : undefined}
        initialValuePresent={initialValues.countryId !== ''}
        onChange={(countryId: string) => change('countryId', { countryId, state: '' })}
        options={getCountryOptions(countries)}
        placeholder={t('select_location_areas.country')}
        style={styles.country}
        value={values.countryId || undefined}
        variant="selectBox"
      />
      {hasStates && (
        <Select
          error={touched.state && isStateMissing ? 'Invalid state' : undefined}
          initialValuePresent={initialValues.state !== ''}
          label={t(`select_location_areas.${area}`)}
          onChange={(state: string) => change('state', { ...values, state })}
          options={states}
          placeholder={t(`select_location_areas.select_${area}`)}
          style={styles.state}
          value={values.state || undefined}
          variant="selectBox"
        />
      )}
      {message && <Alert busy={isSending} outerStyle={styles.error} {...message} />}
      <Button
        disabled={!country || isStateMissing}
        loading={isSending}
        onPress={() => void submitForm()}
        title={ctaButtonText ?? t('button.see_practitioners')}
        variant={ButtonVariant.V2}
      />
    </>
  );
};

const styles = StyleSheet.create({
  country: { marginTop: 20, marginBottom: 0 },
  state: { marginBottom: 0 },
  error: { marginBottom: 20 },
});
