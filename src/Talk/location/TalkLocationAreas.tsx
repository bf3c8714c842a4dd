import { CommonActions, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { formStyle } from '@/design/ContentContainer';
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

  const openPractitioners = () =>
    navigation.dispatch(({ routes: [tabs] }) =>
      CommonActions.reset({
        index: 0,
        routes: [
          { ...tabs, name: RouteName.AppMain, state: createTalkState(RouteName.Talk, RouteName.BrowsePractitioners) },
        ],
      }),
    );

  return (
    <TransparentModal accessibilityLabel={title} onVoidAreaPress={() => undefined}>
      <View style={formStyle}>
        <LocationTitle accessibilityAutoFocus>{title}</LocationTitle>
        <SetLocationForm onSubmitSuccess={openPractitioners} />
      </View>
    </TransparentModal>
  );
};
