import { BodyText } from '@/design/text';
import type { AppTheme } from '@/design/theme';
import { FontSizes, FontWeights } from '@/design/tokens';

/** How the tabs at the top of a screen look: a line under all of them, and a darker one under the shown. */
export const baseTabBarStyles = ({ colors }: AppTheme) => ({
  tabBarActiveTintColor: colors.text.primary,
  tabBarInactiveTintColor: colors.text.secondary,
  tabBarPressColor: colors.staticPalette.transparent,
  tabBarItemStyle: { width: 'auto' } as const,
  tabBarStyle: {
    marginHorizontal: 20,
    backgroundColor: colors.background.primary,
    borderBottomWidth: 2,
    borderBottomColor: colors.border.primary,
    boxShadow: 'none',
    elevation: 0,
  },
  tabBarIndicatorStyle: {
    marginBottom: -2,
    backgroundColor: colors.staticPalette.transparent,
    borderBottomWidth: 2,
    borderBottomColor: colors.text.primary,
  },
});

const TabBarLabel = ({ text, tintColor }: { text: string; tintColor: string }) => (
  <BodyText color={tintColor} numberOfLines={1} sizes={[FontSizes.fontSize14]} weight={FontWeights.fontWeight500}>
    {text}
  </BodyText>
);

/** The options of a tab with this name. */
export const describeTab = (text: string) => ({
  title: text,
  tabBarLabel: ({ color }: { color: string }) => <TabBarLabel text={text} tintColor={color} />,
});
