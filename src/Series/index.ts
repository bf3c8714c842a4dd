export type { SeriesParamList } from './routes';
