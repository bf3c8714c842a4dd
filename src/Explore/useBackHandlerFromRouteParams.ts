import { type RouteProp, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';

import type { ExploreParamList } from './routes';

/**
 * Makes the back gesture and the browser's back button call the `backHandler` from the route's params. By default, the
 * user would return to the first screen of the Explore tab instead of the previous screen.
 */
export const useBackHandlerFromRouteParams = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<ExploreParamList, 'AllCourses' | 'Category'>>();
  const backHandler = params && 'backHandler' in params ? params.backHandler : undefined;

  usePreventRemove(backHandler !== undefined, ({ data: { action } }) => {
    if (['GO_BACK', 'POP'].includes(action.type)) backHandler?.();
    else navigation.dispatch(action);
  });
};
