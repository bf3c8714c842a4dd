/*
 * Draws a gavel, its block and two impact marks in one fill color.
 */
import { G, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';

/**
 * The gavel is laid out upright and turned 45 degrees about (8, 5.6), the center of its head, so
 * the handle points to the lower left.
 */
export const Legal = createIcon('Legal', undefined, ({ primaryColor }) => (
  <G fill={primaryColor}>
    <G transform="rotate(45 8 5.6)">
      <Rect height={4.8} width={4.2} x={5.9} y={3.2} />
      <Rect height={6.6} rx={0.9} width={1.8} x={3.4} y={2.3} />
      <Rect height={6.6} rx={0.9} width={1.8} x={10.8} y={2.3} />
      <Rect height={8} rx={0.95} width={1.9} x={7.05} y={8.6} />
    </G>
    <Rect height={1.8} rx={0.9} width={7.4} x={8} y={13.6} />
    <Rect height={1.4} rx={0.7} transform="rotate(-45 13.2 3)" width={2.8} x={11.8} y={2.3} />
    <Rect height={1.4} rx={0.7} width={2.2} x={13.4} y={5.5} />
  </G>
));
