import { SafeAreaView } from 'react-native-safe-area-context';

import { HeaderContainer, HeaderTitle } from '@/Home';
import { useTranslation } from '@/localisation';

export const TrackHeader = () => {
  const { t } = useTranslation('navigation');

  return (
    <SafeAreaView edges={['top', 'left', 'right']}>
      <HeaderContainer>
        <HeaderTitle title={t('main_navigator.tabs.track')} />
      </HeaderContainer>
    </SafeAreaView>
  );
};
