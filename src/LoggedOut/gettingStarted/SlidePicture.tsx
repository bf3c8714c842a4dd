import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { LinearGradient } from '@/design/LinearGradient';

import type { slides } from './slides';

type Props = Pick<(typeof slides)[number], 'Picture' | 'ground'> & {
  /** Of what stands on the ground. */
  contentHeight: number;
};

/** A picture whose ground rises as high as the words need. */
export const SlidePicture = memo(function SlidePicture({ Picture, ground, contentHeight }: Props) {
  return (
    <>
      <Picture ground={ground} />
      <LinearGradient
        stops={[
          { at: 0, color: ground, opacity: 0 },
          { at: 0.2, color: ground },
        ]}
        style={[styles.ground, { height: contentHeight * 1.2 }]}
      />
    </>
  );
});

const styles = StyleSheet.create({
  ground: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
