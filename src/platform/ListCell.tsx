import { useEffect, useEffectEvent, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

/**
 * Tells its layout also when it only moved, as phones do. A browser tells sizes alone, and a list whose rows above have
 * grown would take the others to be where they were.
 */
export const ListCell = ({ onLayout, ...props }: ViewProps) => {
  const ref = useRef<View>(null);
  const told = useRef<LayoutChangeEvent>(null);

  const tell = (event: LayoutChangeEvent) => {
    told.current = event;
    onLayout?.(event);
  };
  const tellMove = useEffectEvent((y: number) => {
    const event = told.current;
    if (!event || event.nativeEvent.layout.y === y) return;
    tell({ ...event, nativeEvent: { ...event.nativeEvent, layout: { ...event.nativeEvent.layout, y } } });
  });

  useEffect(() => {
    const cell: unknown = ref.current;
    if (!(cell instanceof HTMLElement) || !cell.parentElement) return undefined;
    // Behind another screen nothing has a place.
    const observer = new ResizeObserver(() => cell.offsetHeight > 0 && tellMove(cell.offsetTop));
    observer.observe(cell.parentElement);
    return () => observer.disconnect();
  }, []);

  return <View {...props} onLayout={tell} ref={ref} />;
};
