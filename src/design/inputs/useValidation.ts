import { useEffect, useLayoutEffect, useRef } from 'react';

import type { Validator } from './validators';

const PAUSE = 500;

export interface Validation {
  name: string;
  value: string;
  validators?: readonly Validator[];
  /** Takes the first message. Without it nothing is validated. */
  onValidationFail?: (failure: { name: string; error: string }) => void;
  onValidationPass?: (name: string) => void;
}

/** Validates when the value has rested for a while, and whenever the returned function is called. */
export const useValidation = ({ name, value, validators, onValidationFail, onValidationPass }: Validation) => {
  const validate = () => {
    if (!validators || !onValidationFail) return;
    const [error] = validators.map((validator) => validator(value)).filter(Boolean);
    if (error) onValidationFail({ name, error });
    else onValidationPass?.(name);
  };

  const seenValue = useRef(value);
  const validateLatest = useRef(validate);
  useLayoutEffect(() => {
    validateLatest.current = validate;
  });

  useEffect(() => {
    if (value === seenValue.current) return;
    seenValue.current = value;
    const timer = setTimeout(() => validateLatest.current(), PAUSE);
    return () => clearTimeout(timer);
  }, [value]);

  return validate;
};
