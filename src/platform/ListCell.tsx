import { useEffect, useEffectEvent, useRef } from 'react';
import { type LayoutChangeEvent, type LayoutRectangle, View, type ViewProps } from 'react-native';

/**
 * Tells its layout also when it only moved, as phones do: a list whose rows above have grown would take the others to be where
 * they were. react-native-web tells sizes alone, and for each adds up the places of all that the cell lies in, which held up
 * the scrolling.
 */
export const ListCell = ({ onLayout, ...props }: ViewProps) => {
  const ref = useRef<View>(null);
  const tell = useEffectEvent((layout: LayoutRectangle) =>
    // Lists read nothing else of the event.
    onLayout?.({ nativeEvent: { layout } } as LayoutChangeEvent),
  );

  useEffect(() => {
    const cell: unknown = ref.current;
    if (!(cell instanceof HTMLElement) || !cell.parentElement) return undefined;
    let told: LayoutRectangle = { x: 0, y: 0, width: 0, height: 0 };
    const observer = new ResizeObserver((changes) => {
      const { width, height } = changes.find(({ target }) => target === cell)?.contentRect ?? told;
      const { offsetLeft: x, offsetTop: y } = cell;
      // Behind another screen nothing has a place, and the list would stop drawing more.
      if (height === 0 || (y === told.y && height === told.height)) return;
      told = { x, y, width, height };
      tell(told);
    });
    observer.observe(cell);
    observer.observe(cell.parentElement);
    return () => observer.disconnect();
  }, []);

  return <View {...props} ref={ref} />;
};
