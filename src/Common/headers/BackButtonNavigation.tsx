import { useNavigation } from '@react-navigation/native';

import { Touchable } from '@/design/pressables';
import { useTranslation } from '@/localisation';

import { type BackButtonProps, useBackHandler } from '../BackButton';
import { BACK_BUTTON_SIZE } from '../BackButton/BackChevron';
import { BACK_BUTTON_BASE_PADDING, BackButtonChevron } from './BackButtonChevron';

const extension = 44 - (BACK_BUTTON_SIZE + BACK_BUTTON_BASE_PADDING);
const hitSlop = { left: extension, right: extension, top: 0, bottom: 0 };

/** The back button for pages that render their own header instead of the navigator's. */
export const BackButtonNavigation = ({ onPress, ...props }: BackButtonProps) => {
  const { t } = useTranslation('navigation');
  const navigation = useNavigation();
  const handler = useBackHandler(onPress);

  return (
    <Touchable
      hitSlop={hitSlop}
      {...props}
      accessibilityLabel={t('header.back_button.a11y_label')}
      onPress={handler ?? (() => navigation.isFocused() && navigation.goBack())}
    >
      <BackButtonChevron />
    </Touchable>
  );
};
