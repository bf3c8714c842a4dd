import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { renderBackButton } from './BackButton';
import { useFirstMoment } from './useFirstMoment';

/**
 * For the last screen of a flow, whose answer mostly comes at once and ends it. Until then nobody goes back a step, while
 * closing the flow works.
 */
export const useNoWayBack = (isSending: boolean) => {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isHeld = useFirstMoment(isSending);

  useLayoutEffect(() => {
    // The first screen has its way out at the right.
    const hasWayBack = !isHeld && navigation.getState()?.routes[0]?.key !== key;
    navigation.setOptions({ headerLeft: hasWayBack ? renderBackButton : () => null });
  }, [navigation, key, isHeld]);

  usePreventRemove(isHeld, ({ data: { action } }) => {
    // The back key and the browser have no source. The flow itself goes back when it's closed.
    const isStep = ['GO_BACK', 'POP'].includes(action.type) && [undefined, key].includes(action.source);
    if (!isStep) navigation.getParent()?.dispatch(action);
  });
};
