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

/** Answers to the keys of its role. While it is busy it takes no press. */
export const PressableSurface = (props: TouchableOpacityProps & { ref?: Ref<View> }) => (
  <TouchableOpacity
    {...(props.accessibilityRole && keyPresses[props.accessibilityRole])}
    {...props}
    {...(props['aria-busy'] && busy)}
  />
);

/** The base of what can be pressed: it fades under the finger. */
export const Touchable = ({ decorative = false, ...props }: TouchableProps) => (
  <PressableSurface
    accessibilityRole="button"
    {...props}
    {...(props.accessible === false && passedOver)}
    {...(decorative && hidden)}
  />
);

// Disabled, it would lose the focus, and whoever pressed it by key would start at the top of the page again.
const busy = { activeOpacity: 1, onPress: () => undefined, onPressIn: undefined, onLongPress: undefined };

const passedOver = { accessibilityRole: undefined, focusable: false };
const hidden = { accessible: false, 'aria-hidden': true, focusable: false };
