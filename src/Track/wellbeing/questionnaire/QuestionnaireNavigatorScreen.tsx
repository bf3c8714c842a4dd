import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { closeScreen } from '@/app/navigation/closeScreen';
import { RouteName, WellbeingRouteNames } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { renderBackButton } from '@/Common/BackButton';
import { CloseToolbarNavigation } from '@/Common/bars';
import { AccessibleHeader } from '@/Common/headers';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { questionnaireDraft } from './questionnaireDraft';
import { QuestionnaireScreen } from './QuestionnaireScreen';
import { QuestionnaireSubmitScreen } from './QuestionnaireSubmitScreen';
import type { QuestionnaireParamList } from './routes';
import { WalkthroughScreen } from './WalkthroughScreen';

const Stack = createNativeStackNavigator<QuestionnaireParamList>();

/**
 * Navigator of the wellbeing questionnaire. To open the questionnaire, use `useNavigateToQuestionnaire`, which selects
 * the first screen.
 */
export const QuestionnaireNavigatorScreen = () => {
  const { t } = useTranslation('tevoli_index');
  const { background } = useTheme().colors;
  const navigation = useNavigation();

  useEffect(
    () =>
      // Recorded answers can't be changed, so the questionnaire closes even if the user has gone back to a question.
      questionnaireDraft.onFormSaved(() => {
        if (!navigation.isFocused()) {
          closeScreen(navigation);
          return;
        }
        navigation.navigate(RouteName.App, {
          screen: RouteName.AppMain,
          params: { screen: RouteName.Track, params: { screen: WellbeingRouteNames.Score } },
        });
      }),
    [navigation],
  );

  return (
    <Stack.Navigator
      initialRouteName={WellbeingRouteNames.Questionnaire}
      screenOptions={{
        title: t('navigation.title'),
        headerBackVisible: false,
        headerLeft: renderBackButton,
        headerRight: () => <CloseToolbarNavigation />,
        headerStyle: { backgroundColor: background.primary },
        headerTitle: ({ children }) => <AccessibleHeader title={children} />,
        headerTitleAlign: 'center',
      }}
    >
      <Stack.Screen
        component={QuestionnaireScreen}
        name={WellbeingRouteNames.Questionnaire}
        options={{
          headerTitle: ({ children }) => <AccessibleHeader accessibilityAutoFocus={false} title={children} />,
        }}
      />
      <Stack.Screen name={WellbeingRouteNames.QuestionnaireSubmit}>
        {({ route }) => <QuestionnaireSubmitScreen {...route.params} />}
      </Stack.Screen>
      <Stack.Screen component={WalkthroughScreen} name={WellbeingRouteNames.QuestionnaireWalkthrough} />
    </Stack.Navigator>
  );
};
