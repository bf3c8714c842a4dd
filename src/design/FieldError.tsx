import { memo, useEffect, useSyncExternalStore } from 'react';

import { device } from '@/platform/device';

import { BodyText } from './text';
import { useTheme } from './theme';

export const FieldError = memo(function FieldError({ message }: { message: string }) {
  const { colors } = useTheme();
  const hasScreenReader = useSyncExternalStore(device.screenReader.onChange, device.screenReader.current);

  // A browser reads out an alert that appears, a phone doesn't.
  useEffect(() => {
    if (hasScreenReader) device.announce(message);
  }, [hasScreenReader, message]);

  return (
    <BodyText accessibilityRole="alert" color={colors.text.error} sizes={[14]}>
      {message}
    </BodyText>
  );
});
