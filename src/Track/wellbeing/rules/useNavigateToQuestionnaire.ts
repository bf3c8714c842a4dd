import { useNavigation } from '@react-navigation/native';

import { getBoolean, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { RouteName, WellbeingRouteNames } from '@/app/navigation/routeNames';

/** Returns the first screen to open: the walkthrough until the user has completed it, then the questionnaire. */
const getQuestionnaireEntryRoute = async () => {
  const isWalkthroughSeen = await getBoolean(LocalStoreKey.IndexWalkthroughSeen).catch(logException);
  return isWalkthroughSeen ? WellbeingRouteNames.Questionnaire : WellbeingRouteNames.QuestionnaireWalkthrough;
};

export const useNavigateToQuestionnaire = () => {
  const navigation = useNavigation();

  return async () => {
    const screen = await getQuestionnaireEntryRoute();
    navigation.navigate(RouteName.App, { screen: WellbeingRouteNames.QuestionnaireNavigator, params: { screen } });
  };
};
