import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showToast } from '@/design/Toast';

import type { FormMessage } from './FormPage';

/** How the last change went. Whoever has left the form meanwhile is told of a failure wherever they are. */
export const useFormMessage = () => {
  const { isFocused } = useNavigation();
  const [message, setMessage] = useState<FormMessage>();

  const tell = (next?: FormMessage) => {
    setMessage(next);
    if (next?.variant === 'error' && !isFocused()) showToast({ type: 'error', text: next.title });
  };

  return { message, tell };
};
