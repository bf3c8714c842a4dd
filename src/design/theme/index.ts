export { type AppTheme, defaultDarkTheme, defaultTheme } from './appTheme';
export { css, styled, ThemeProvider, useTheme } from 'styled-components/native';
