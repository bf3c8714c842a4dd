import { Circle } from 'react-native-svg';

import { paint } from '@/design/icons/drawings/paint';
import { Plant } from '@/design/icons/drawings/plant';

import { type Place, Scene } from './Scene';

export const GrowingPlants = (place: Place) => (
  <Scene {...place} glow="#3f8f86" hill="#14555a" sky="#1c6669">
    <Circle cx={254} cy={262} fill={paint.sun} r={46} />
    <Plant color={paint.leafDeep} scale={1.4} x={98} y={486} />
    <Plant color={paint.leaf} scale={2.5} x={180} y={482} />
    <Plant color={paint.backdrop} scale={4} x={288} y={500} />
  </Scene>
);
