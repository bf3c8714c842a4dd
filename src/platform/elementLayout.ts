import { type RefObject, useLayoutEffect } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

type OnLayout = (event: LayoutChangeEvent) => void;

const handlers = new WeakMap<Element, OnLayout>();

const readLayout = (element: HTMLElement): LayoutRectangle => {
  const { offsetLeft, offsetTop, offsetWidth: width, offsetHeight: height, parentElement: parent } = element;
  if (!parent) return { x: offsetLeft, y: offsetTop, width, height };
  return element.offsetParent === parent
    ? { x: offsetLeft + parent.clientLeft, y: offsetTop + parent.clientTop, width, height }
    : { x: offsetLeft - parent.offsetLeft, y: offsetTop - parent.offsetTop, width, height };
};

const tellLayouts = (changes: readonly ResizeObserverEntry[]) => {
  for (const { target } of changes) {
    if (!target.isConnected) continue;
    const layout = readLayout(target as HTMLElement);
    handlers.get(target)?.({ nativeEvent: { layout } } as LayoutChangeEvent);
  }
};

let observer: ResizeObserver | undefined;
// What is drawn then must not change sizes while the browser still tells of them.
const getObserver = () => (observer ??= new ResizeObserver((changes) => setTimeout(tellLayouts, 0, changes)));

/**
 * Takes the place of a module of the browser's toolkit. That one also finds out where on the page an element is, which nobody
 * asks for, and adds up the places of all that it lies in: each line of a reply held up whoever wrote meanwhile.
 */
export default function useElementLayout(ref: RefObject<HTMLElement | null>, onLayout?: OnLayout | null) {
  const isWatched = Boolean(onLayout);

  useLayoutEffect(() => {
    if (ref.current && onLayout) handlers.set(ref.current, onLayout);
  }, [ref, onLayout]);

  useLayoutEffect(() => {
    const element = ref.current;
    if (!element || !isWatched) return undefined;
    getObserver().observe(element);
    return () => getObserver().unobserve(element);
  }, [ref, isWatched]);
}
