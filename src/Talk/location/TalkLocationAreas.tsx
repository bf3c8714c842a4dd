import { CommonActions, useNavigation } from '@react-navigation/native';

import { RouteName } from '@/app/navigation/routeNames';
import { TransparentModal } from '@/design/TransparentModal';
import { useTranslation } from '@/localisation';

import { createTalkState } from '../talkState';
import { LocationTitle } from './LocationTexts';
import { SetLocationForm } from './SetLocationForm';

/** Whoever wants to see practitioners first says where they live. */
export const TalkLocationAreas = () => {
  const { t } = useTranslation('talk');
  const navigation = useNavigation();
  const title = t('select_location_areas.title');

  const openPractitioners = () => {
    // Whoever has closed the sheet meanwhile is somewhere else by now.
    if (!navigation.isFocused()) return;
    navigation.dispatch(({ routes: [tabs] }) =>
      CommonActions.reset({
        index: 0,
        routes: [
          { ...tabs, name: RouteName.AppMain, state: createTalkState(RouteName.Talk, RouteName.BrowsePractitioners) },
        ],
      }),
    );
  };

  return (
    <TransparentModal accessibilityLabel={title} onVoidAreaPress={() => undefined}>
      <LocationTitle accessibilityAutoFocus>{title}</LocationTitle>
      <SetLocationForm onSubmitSuccess={openPractitioners} />
    </TransparentModal>
  );
};
