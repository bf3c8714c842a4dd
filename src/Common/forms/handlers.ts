/** Ends when the form has checked the new value. */
type SetFieldValue = (field: string, value: unknown) => unknown;
type SetFieldTouched = (field: string, isTouched?: boolean, shouldValidate?: boolean) => unknown;

/** Binds a field's changes to the form. */
export const handleInputChange =
  (name: string, setFieldValue: SetFieldValue, setFieldTouched: SetFieldTouched) => async (value: unknown) => {
    // The first letter would otherwise show, and tell, what was wrong without it.
    await setFieldValue(name, value);
    // The form would validate the value from before the change.
    setFieldTouched(name, true, false);
  };

export const handleBooleanInputChange: (...form: Parameters<typeof handleInputChange>) => (value: boolean) => void =
  handleInputChange;

export const handleBlur = (name: string, setFieldTouched: SetFieldTouched) => () => {
  setFieldTouched(name);
};
