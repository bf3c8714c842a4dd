export { ScreenReaderOnly } from './ScreenReaderOnly';
export * from './touchTarget';
export * from './window';
