import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { ASSISTANT_USER_QUERY } from '@/Assistant/core';
import { Hamburger } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { HeaderContainer } from './HeaderContainer';
import { HeaderTitle } from './HeaderTitle';

const Greeting = () => {
  const { t } = useTranslation('homepage');
  const { data } = useQuery(ASSISTANT_USER_QUERY);
  const name = data?.user?.firstName;

  return <HeaderTitle title={name ? t('navigation.title_personal', { name }) : t('navigation.title_generic')} />;
};

interface MainNavHeaderProps extends ViewProps {
  showGreetingTitle?: boolean;
}

/** Menu button with an optional greeting. */
export const MainNavHeader = ({ showGreetingTitle = false, ...props }: MainNavHeaderProps) => {
  const { t } = useTranslation('navigation');
  const { primary } = useTheme().colors.text;
  const navigation = useNavigation();

  return (
    <HeaderContainer {...props} headerInScreenBody={showGreetingTitle}>
      {showGreetingTitle ? <Greeting /> : <View />}
      <Touchable
        accessibilityHint={t('header.access_utilities_button.a11y_hint')}
        accessibilityLabel={t('header.access_utilities_button.a11y_label')}
        onPress={() => navigation.navigate(RouteName.App, { screen: RouteName.Utilities })}
        style={styles.menu}
      >
        <Hamburger height={14} primaryColor={primary} width={20} />
      </Touchable>
    </HeaderContainer>
  );
};

const styles = StyleSheet.create({
  menu: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
