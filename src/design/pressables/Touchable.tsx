import type { Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native';

import { keyPresses } from './keyPresses';

type AccessibleName =
  | { accessibilityLabel: string; decorative?: false }
  /** Hidden from screen readers with all that it holds, because something beside it does the same. */
  | { accessibilityLabel?: undefined; decorative: true }
  /** No element for screen readers, unlike what it holds. */
  | { accessibilityLabel?: undefined; decorative?: false; accessible: false };

/** Properties of something that can be pressed, with its name for screen readers. States are told as `aria-…`. */
export type Named<Props> = Omit<Props, 'accessibilityLabel' | 'aria-label' | 'accessibilityState'> & AccessibleName;

export type TouchableProps = Named<TouchableOpacityProps> & { ref?: Ref<View> };

/** The base of what can be pressed: it fades under the finger. */
export const Touchable = ({ decorative = false, accessibilityRole = 'button', ...props }: TouchableProps) => (
  <TouchableOpacity
    accessibilityRole={accessibilityRole}
    {...keyPresses[accessibilityRole]}
    {...props}
    {...(props.accessible === false && passedOver)}
    {...(decorative && hidden)}
  />
);

const passedOver = { accessibilityRole: undefined, focusable: false };
const hidden = { accessible: false, 'aria-hidden': true, focusable: false };
