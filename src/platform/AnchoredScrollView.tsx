import { useEffect } from 'react';
import { ScrollView, StyleSheet, type ViewStyle } from 'react-native';

import type { AnchoredScrollViewProps } from './contract';

/** Some browsers do it by themselves, but none at the very top, where it matters. */
const holdContent = (scroller: HTMLElement, content: HTMLElement, firstHeld: number) => {
  let anchor: HTMLElement | undefined;
  let place = 0;
  let scrolled = 0;

  const choose = () => {
    scrolled = scroller.scrollTop;
    const held = ([...content.children] as HTMLElement[]).slice(firstHeld);
    anchor = held.find(({ offsetTop, offsetHeight }) => offsetTop + offsetHeight > scrolled);
    place = anchor?.offsetTop ?? 0;
  };
  const follow = () => {
    // Behind another screen nothing has a place.
    if (content.offsetHeight === 0) return;
    if (!anchor?.isConnected) return choose();
    const moved = anchor.offsetTop - place;
    if (!moved) return;
    place += moved;
    // Content that got shorter has scrolled already by itself.
    scroller.scrollTop = scrolled + moved;
    scrolled = scroller.scrollTop;
  };

  // It tells after the layout and before the page is drawn, so nobody sees the content move.
  const observer = new ResizeObserver(follow);
  observer.observe(content);
  // What comes above may be as high as what goes below.
  const changes = new MutationObserver(follow);
  changes.observe(content, { childList: true });
  scroller.style.setProperty('overflow-anchor', 'none');
  scroller.addEventListener('scroll', choose);
  choose();
  return () => {
    follow();
    observer.disconnect();
    changes.disconnect();
    scroller.removeEventListener('scroll', choose);
  };
};

export const AnchoredScrollView = ({ ref, firstHeld, ...props }: AnchoredScrollViewProps) => {
  useEffect(() => {
    const scroller: HTMLElement | undefined = ref.current?.getScrollableNode();
    const content = scroller?.firstElementChild;
    return scroller && content instanceof HTMLElement ? holdContent(scroller, content, firstHeld) : undefined;
  }, [ref, firstHeld]);

  return <ScrollView {...props} ref={ref} style={[props.style, styles.scroller]} />;
};

const styles = StyleSheet.create({
  // As a flex box it would lay out all that it holds several times whenever anything in it grows.
  scroller: { display: 'block' } as unknown as ViewStyle,
});
