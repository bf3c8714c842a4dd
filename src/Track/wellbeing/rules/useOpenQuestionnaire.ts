import { useNavigation } from '@react-navigation/native';

import { getBoolean, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { RouteName, WellbeingRouteNames } from '@/app/navigation/routeNames';

/** Whoever hasn't started the questionnaire yet is first told what it is for. */
const getQuestionnaireEntryRoute = async () => {
  const isWalkthroughSeen = await getBoolean(LocalStoreKey.IndexWalkthroughSeen).catch(logException);
  return isWalkthroughSeen ? WellbeingRouteNames.Questionnaire : WellbeingRouteNames.QuestionnaireWalkthrough;
};

/** For each of the doors to the questionnaire. */
export const useOpenQuestionnaire = () => {
  const navigation = useNavigation();

  return async () => {
    const screen = await getQuestionnaireEntryRoute();
    navigation.navigate(RouteName.App, { screen: WellbeingRouteNames.QuestionnaireNavigator, params: { screen } });
  };
};
