import { Select } from '@/design/Select';
import { useTranslation } from '@/localisation';
import { CANADA, getStatesForCountry, usePractitionerCountries } from '@/Talk';

import { isStateRequired } from './profileForm';
import type { ProfileForm } from './useProfileForm';

/** Form fields for the country and state in which the user looks for practitioners. */
export const CountryAndStateFields = ({ form }: { form: ProfileForm }) => {
  const { t } = useTranslation('account');
  const { countries } = usePractitionerCountries();
  const { country, state } = form.values;
  const area = country === CANADA ? 'province' : 'state';

  return (
    <>
      <Select
        label={t('profile.form.country_select_label')}
        onChange={(name: string) => form.change('country', name)}
        options={countries.map(({ name }) => ({ label: name, value: name }))}
        placeholder={t('profile.form.country_select_label')}
        value={country}
        variant="selectBox"
      />
      {isStateRequired(form.values) && (
        <Select
          label={t(`profile.form.${area}_select_label`)}
          onChange={(name: string) => form.change('state', name)}
          options={getStatesForCountry(country)}
          placeholder={t(`profile.form.${area}_select_placeholder`)}
          value={state}
          variant="selectBox"
        />
      )}
    </>
  );
};
