import { Path, Svg, type SvgProps } from 'react-native-svg';

import { useTheme } from '../theme';
import { wordmark } from './wordmark';

export const TevoliLogo = (props: SvgProps) => (
  <Svg fill="none" height={18} viewBox="0 0 72 18" width={72} {...props}>
    <Path d={wordmark} fill={useTheme().colors.brand.logo} />
  </Svg>
);
