import { useLayoutEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Keeps a list at about the same cards when a turn of the phone puts more or fewer of them side by side. */
export const useKeptPlace = (columns: number) => {
  const ref = useRef<FlatList>(null);
  /** How far it would be scrolled with one column. */
  const offset = useRef(0);

  useLayoutEffect(() => ref.current?.scrollToOffset({ offset: offset.current / columns, animated: false }), [columns]);

  return {
    ref,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.y * columns;
    },
  };
};
