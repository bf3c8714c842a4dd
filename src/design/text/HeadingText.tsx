import { useEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';

import { setAccessibilityFocusLater } from '../accessibility';
import { createTextComponent } from './createTextComponent';
import type { ResponsiveTextProps } from './ResponsiveText';

const Heading = createTextComponent('headingText', {
  sizes: [16, 20, 24, 28],
  lineHeightRatio: 1.3,
  color: 'primary',
  accessibilityRole: 'header',
});

const AutoFocusedHeading = ({ onLayout, ...props }: ResponsiveTextProps) => {
  const heading = useRef<Text>(null);
  const [isLaidOut, setIsLaidOut] = useState(false);

  useEffect(() => (isLaidOut ? setAccessibilityFocusLater(heading, 500) : undefined), [isLaidOut]);

  return (
    <Heading
      {...props}
      onLayout={(event) => {
        setIsLaidOut(true);
        onLayout?.(event);
      }}
      ref={heading}
    />
  );
};

interface HeadingTextProps extends ResponsiveTextProps {
  /** Moves the screen reader's focus to the heading half a second after the heading has appeared. */
  accessibilityAutoFocus?: boolean;
}

export const HeadingText = ({ accessibilityAutoFocus = false, ...props }: HeadingTextProps) =>
  accessibilityAutoFocus ? <AutoFocusedHeading {...props} /> : <Heading {...props} />;
