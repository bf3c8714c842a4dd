import { Select } from '@/design/Select';
import { useTranslation } from '@/localisation';

import type { useWorkDetailsForm, WorkDetails } from './workDetailsForm';

const texts = { location: 'work_location_field', department: 'department_field' } as const;

interface Props extends ReturnType<typeof useWorkDetailsForm> {
  name: keyof WorkDetails;
}

const SelectField = ({ name, options, form: { values, errors, touched, setFieldTouched, setFieldValue } }: Props) => {
  const { t } = useTranslation('logged_out');
  const text = `create_account.sign_up.work_details.${texts[name]}` as const;
  if (options[name].length === 0) return null;

  return (
    <Select
      error={touched[name] ? errors[name] : undefined}
      initialValuePresent={false}
      label={t(`${text}.label`)}
      onChange={(value) => {
        void setFieldTouched(name, true, false);
        void setFieldValue(name, value);
      }}
      options={options[name]}
      placeholder={t(`${text}.placeholder`)}
      testID={`${name}-picker`}
      value={values[name]}
      variant="selectBox"
    />
  );
};

export const WorkDetailsFields = (props: Omit<Props, 'name'>) => (
  <>
    <SelectField {...props} name="location" />
    <SelectField {...props} name="department" />
  </>
);
