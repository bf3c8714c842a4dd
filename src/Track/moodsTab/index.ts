export { MoodsScoreScreen } from './MoodsScoreScreen';
