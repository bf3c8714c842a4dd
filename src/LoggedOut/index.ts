export * from './frame';
export { getSubdomain } from './organisation/getSubdomain';
export type { AuthParamList, WaitingLink } from './routes';
