export { type AppTheme, defaultDarkTheme, defaultTheme } from './appTheme';
export * from './colorUtilities';
export * from 'styled-components/native';
export { styled, useTheme } from 'styled-components/native';

export const orderedBreakpoints = ['XS', 'S', 'M', 'L'] as const;
