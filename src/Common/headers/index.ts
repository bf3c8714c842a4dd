export { AccessibleHeader } from './AccessibleHeader';
export { BackButtonNavigation } from './BackButtonNavigation';
export { CardIcon } from './CardIcon';
export { CategoryButton, CategoryLabel } from './CategoryButton';
export { DynamicHeader } from './DynamicHeader';
export { useScrollOffset } from './useScrollOffset';
export { SubheaderWave, WaveHeader } from './WaveHeader';
