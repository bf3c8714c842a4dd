import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HeadingText } from '@/design/text';
import { styled, useTheme } from '@/design/theme';

/** Stands where a feature will be. */
export const PlaceholderScreen = ({ title }: { title: string }) => {
  const { top } = useSafeAreaInsets();
  const { fontWeights } = useTheme().typography;

  return (
    <Screen style={{ paddingTop: top + 20 }}>
      <HeadingText sizes={[24]} weight={fontWeights.semiBold}>
        {title}
      </HeadingText>
    </Screen>
  );
};

const Screen = styled.View`
  flex: 1;
  padding: 20px;
  background-color: ${({ theme }) => theme.colors.background.primary};
`;
