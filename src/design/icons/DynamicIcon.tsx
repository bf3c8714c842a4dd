import type { ComponentType } from 'react';

import type { IconProps } from './createIcon';

interface Props extends IconProps {
  Icon: ComponentType<IconProps>;
}

/** Draws an icon that is held as a value, so that one styled rule serves them all. */
export const DynamicIcon = ({ Icon, ...props }: Props) => <Icon {...props} />;
