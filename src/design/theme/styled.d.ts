import 'styled-components/native';

import type { AppTheme } from './appTheme';

declare module 'styled-components/native' {
  // oxlint-disable-next-line typescript/no-empty-object-type -- styled-components reads the theme's type from here
  interface DefaultTheme extends AppTheme {}
}
