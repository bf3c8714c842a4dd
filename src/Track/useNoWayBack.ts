import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { renderBackButton } from '@/Common/BackButton';

/** For the last screen of a flow, whose answer would take whoever went back a step out of it. Closing it still works. */
export const useNoWayBack = (isWaiting: boolean) => {
  const navigation = useNavigation();
  const { key } = useRoute();

  useLayoutEffect(
    () => navigation.setOptions({ headerLeft: isWaiting ? () => null : renderBackButton }),
    [navigation, isWaiting],
  );

  usePreventRemove(isWaiting, ({ data: { action } }) => {
    // The back key and the browser have no source. The flow itself goes back when it's closed.
    const isStep = ['GO_BACK', 'POP'].includes(action.type) && [undefined, key].includes(action.source);
    if (!isStep) navigation.getParent()?.dispatch(action);
  });
};
