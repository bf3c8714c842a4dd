import { Select } from '@/design/Select';
import { useTranslation } from '@/localisation';

import type { ProfileForm } from './useProfileForm';

type Divisions = readonly ({ id: string; name: string | null } | null)[] | null | undefined;

export interface WorkFieldsProps {
  form: ProfileForm;
  locations: Divisions;
  departments: Divisions;
}

const toOptions = (divisions: Divisions) =>
  (divisions ?? []).flatMap((division) => (division?.name ? [{ value: division.id, label: division.name }] : []));

/** Form fields for the user's location and department, if the organisation has any. */
export const WorkFields = ({ form, locations, departments }: WorkFieldsProps) => {
  const { t } = useTranslation('account');
  const selects = [
    { name: 'location', label: t('profile.form.location_select_label'), options: toOptions(locations) },
    { name: 'department', label: t('profile.form.department_select_label'), options: toOptions(departments) },
  ] as const;

  return selects
    .filter(({ options }) => options.length > 0)
    .map(({ name, label, options }) => (
      <Select
        key={name}
        label={label}
        onChange={(id: string) => form.change(name, id)}
        options={options}
        placeholder={label}
        value={form.values[name]}
        variant="selectBox"
      />
    ));
};
