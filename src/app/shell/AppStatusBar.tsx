import { StatusBar } from 'react-native';

import { useTheme } from '@/design/theme';
import { ThemeType } from '@/design/tokens';

export const AppStatusBar = () => {
  const { id, colors } = useTheme();

  return (
    <StatusBar
      backgroundColor={colors.background.primary}
      barStyle={id === ThemeType.DARK_THEME ? 'light-content' : 'dark-content'}
      translucent={false}
    />
  );
};
