import { useState } from 'react';

import { formWidthStyle } from '@/design/ContentContainer';
import { FieldError } from '@/design/FieldError';
import { InfoCircle } from '@/design/icons';
import {
  getValidationResult,
  isEmail,
  PasswordValidator,
  RequiredTextInput,
  ValidatedTextInput,
  type ValidatedTextInputProps,
} from '@/design/inputs';
import { Select } from '@/design/Select';
import { useTheme } from '@/design/theme';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const countries = [
  { value: 'GB', label: 'United Kingdom' },
  { value: 'NO', label: 'Norge' },
  { value: 'AE', label: 'الإمارات العربية المتحدة' },
  { value: 'IL', label: 'ישראל' },
  { value: 'GS', label: 'South Georgia and the South Sandwich Islands, with a name that is longer than its field' },
];

const Country = ({ initial, ...props }: { initial?: string } & Partial<Parameters<typeof Select>[0]>) => {
  const [country, setCountry] = useState<string | number | undefined>(initial);
  return <Select onChange={setCountry} options={countries} value={country} {...props} />;
};

const Field = ({ initial = '', ...props }: { initial?: string } & Partial<ValidatedTextInputProps>) => {
  const [value, setValue] = useState(initial);
  const [error, setError] = useState<string>();
  return (
    <RequiredTextInput
      error={error}
      name="field"
      onChangeText={(change) => setValue(change.value)}
      onValidationFail={(failure) => setError(failure.error)}
      onValidationPass={() => setError(undefined)}
      value={value}
      {...props}
    />
  );
};

const Password = () => {
  const [password, setPassword] = useState('calm Waters');
  return (
    <>
      <ValidatedTextInput
        label="New password"
        name="password"
        onChangeText={({ value }) => setPassword(value)}
        secureTextEntry
        value={password}
      />
      <PasswordValidator {...getValidationResult(password)} />
    </>
  );
};

export default function InputsGallery() {
  return (
    <GalleryPage contentContainerStyle={formWidthStyle}>
      <GalleryExample title="Select">
        <Country label="Country" placeholder="Select country" testID="country" variant="selectBox" />
        <Country initial="AE" initialValuePresent={false} label="With an empty choice" variant="selectBox" />
        <Country error="This field is required" label="Refused" placeholder="Select country" variant="selectBox" />
        <Country initial="GS" label="A long one" variant="selectBox" />
        <Country initial="IL" label="ברירת מחדל" />
        <Country error="This field is required" placeholder="Default, refused" />
      </GalleryExample>
      <GalleryExample title="Text">
        <Field label="Email" placeholder="maya@example.com" validators={[isEmail()]} />
        <Field error="البريد الإلكتروني غير صالح" initial="مرحبا بكم" label="البريد الإلكتروني" rightAlign />
        <Field error="שדה זה הוא שדה חובה" initial="שלום, Maya" label="שם" />
        <Field
          initial="Maya"
          label="With an icon"
          labelIcon={<InfoCircle height={20} primaryColor={useTheme().colors.text.secondary} width={20} />}
        />
        <Field editable={false} initial="Harbour & Pine" label="Not editable" />
        <Field hideLabelTitle label="Unseen label" placeholder="Unseen label" />
      </GalleryExample>
      <GalleryExample title="Password">
        <Password />
      </GalleryExample>
      <GalleryExample title="Field error">
        <FieldError message="Something went wrong. Please try again, and if that doesn't help, write to us." />
      </GalleryExample>
    </GalleryPage>
  );
}
