import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { showToast } from '@/design/Toast';

import type { FormMessage } from './FormPage';

/** How the last change went. Whoever has left the form meanwhile is told wherever they are. */
export const useFormMessage = (onSavedAfterAll: (takeFailureBack: () => void) => () => void) => {
  const { isFocused } = useNavigation();
  const [message, setMessage] = useState<FormMessage>();
  useEffect(
    () => onSavedAfterAll(() => setMessage((shown) => (shown?.variant === 'error' ? undefined : shown))),
    [onSavedAfterAll],
  );

  const tell = (next?: FormMessage) => {
    setMessage(next);
    if (next && !isFocused()) showToast({ type: next.variant, text: next.title });
  };

  return { message, tell };
};
