type SetFieldValue = (field: string, value: unknown) => Promise<unknown>;
type SetFieldTouched = (field: string, isTouched?: boolean, shouldValidate?: boolean) => unknown;

/** Returns the `onChangeText` handler of a form field. */
export const handleInputChange =
  (name: string, setFieldValue: SetFieldValue, setFieldTouched: SetFieldTouched) => async (value: unknown) => {
    // Waits until the form has validated the new value. Otherwise the first letter would show the error for an empty
    // field.
    await setFieldValue(name, value);
    // `false` skips another validation, which would check the previous value.
    setFieldTouched(name, true, false);
  };

export const handleBooleanInputChange: (...form: Parameters<typeof handleInputChange>) => (value: boolean) => void =
  handleInputChange;

export const handleBlur = (name: string, setFieldTouched: SetFieldTouched) => () => {
  setFieldTouched(name);
};
