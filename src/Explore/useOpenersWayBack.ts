import { type RouteProp, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';

import type { ExploreParamList } from './routes';

/**
 * For screens that other parts of the app open, and that lie above Explore's own first screen. A swipe and the browser's
 * way back then lead to the opener too, as the back button does.
 */
export const useOpenersWayBack = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<ExploreParamList, 'AllCourses' | 'Category'>>();
  const backHandler = params && 'backHandler' in params ? params.backHandler : undefined;

  usePreventRemove(backHandler !== undefined, ({ data: { action } }) => {
    if (['GO_BACK', 'POP'].includes(action.type)) backHandler?.();
    else navigation.dispatch(action);
  });
};
