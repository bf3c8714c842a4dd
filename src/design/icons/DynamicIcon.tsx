import type { ComponentType } from 'react';

import type { IconProps } from './createIcon';

interface Props extends IconProps {
  Icon: ComponentType<IconProps>;
}

export const DynamicIcon = ({ Icon, ...props }: Props) => <Icon {...props} />;
