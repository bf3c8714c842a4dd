import { useLayoutEffect, useSyncExternalStore } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { shieldFromQuickPress } from '@/app/navigation/quickPresses';
import { device } from '@/platform/device';
import { pressEscape } from '@/platform/page';

import { PressGuard } from '../pressables';

type Props = Omit<
  ModalProps,
  'animationType' | 'navigationBarTranslucent' | 'statusBarTranslucent' | 'supportedOrientations'
>;

let openCount = 0;

/** Whether one is open anywhere. */
export const isWindowOpen = () => openCount > 0;

/** A window of its own, over all screens. The app shows through it unless told otherwise. */
export const ModalWindow = ({ transparent = true, visible = true, onRequestClose, children, ...props }: Props) => {
  const isStill = useSyncExternalStore(device.reducedMotion.onChange, device.reducedMotion.current);

  useLayoutEffect(() => {
    if (!visible) return undefined;
    openCount++;
    shieldFromQuickPress();
    return () => {
      openCount--;
      shieldFromQuickPress();
    };
  }, [visible]);

  return (
    <Modal
      {...props}
      animationType={isStill || !transparent ? 'none' : 'fade'}
      navigationBarTranslucent={transparent}
      // In a browser a window that fades out still takes the key, which is meant for what lies beneath.
      onRequestClose={visible ? onRequestClose : pressEscape}
      statusBarTranslucent={transparent}
      // An iPhone would turn it upright.
      supportedOrientations={['portrait', 'landscape']}
      transparent={transparent}
      visible={visible}
    >
      <PressGuard>{children}</PressGuard>
    </Modal>
  );
};
