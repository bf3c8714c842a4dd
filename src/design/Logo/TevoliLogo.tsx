import { Path, Svg, type SvgProps } from 'react-native-svg';

import { useTheme } from '../theme';
import { TEVOLI_WORDMARK_PATH } from './TEVOLI_WORDMARK_PATH';

export const TevoliLogo = (props: SvgProps) => (
  <Svg fill="none" height={18} viewBox="0 0 72 18" width={72} {...props}>
    <Path d={TEVOLI_WORDMARK_PATH} fill={useTheme().colors.brand.logo} />
  </Svg>
);
