/*
 * Draws a person behind a laptop in one fill color.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';

/**
 * With a single color, only gaps separate the shapes: 0.9 units between the laptop screen and the
 * body around it.
 */
export const LaptopUser = createIcon('LaptopUser', undefined, ({ primaryColor }) => (
  <G fill={primaryColor}>
    <Circle cx={8} cy={2.9} r={2.5} />
    <Path d="M1.8 12.6V10.6C1.8 7.9 3.8 6.1 6.4 6.1H9.6C12.2 6.1 14.2 7.9 14.2 10.6V12.6H12.8V9.3A1.8 1.8 0 0 0 11 7.5H5A1.8 1.8 0 0 0 3.2 9.3V12.6Z" />
    <Rect height={4.2} rx={0.9} width={7.8} x={4.1} y={8.4} />
    <Rect height={1.7} rx={0.85} width={15} x={0.5} y={13.6} />
  </G>
));
