import { G, Path } from 'react-native-svg';

import { illustrationColors } from './illustrationColors';

interface PlantProps {
  /** The position of the plant's lowest point, where its leaves meet. */
  x: number;
  y: number;
  scale?: number;
  color?: string;
}

/** Draws a plant with three leaves and a height of 36 units. */
export const PlantDrawing = ({ x, y, scale = 1, color = illustrationColors.leaf }: PlantProps) => (
  <G fill={color} transform={`translate(${x} ${y}) scale(${scale})`}>
    <Path d="M0 0C-9 -10 -9 -26 0 -36C9 -26 9 -10 0 0Z" />
    <Path d="M0 0C-12 0 -20 -8 -22 -21C-10 -20 -1 -12 0 0Z" />
    <Path d="M0 0C12 0 20 -8 22 -21C10 -20 1 -12 0 0Z" />
  </G>
);
