import { type RefObject, useEffect, useRef } from 'react';

import { device } from '@/platform/device';

import { useIsScreenActive } from '../useIsScreenActive';

/** Texts that appear within this time are announced together. */
const BATCH_MS = 300;

/** Contains the text that a component announced last. Each component has its own ref. */
type LastTextRef = RefObject<string>;

/**
 * The components that have a new text to announce. Each component is identified by its `LastTextRef`. The function
 * returns the text. It is called just before the announcement, because parts of the text may load late.
 */
const pendingTexts = new Map<LastTextRef, () => string>();
let timer: ReturnType<typeof setTimeout> | undefined;

const announcePendingTexts = () => {
  const texts = new Set<string>();
  for (const [lastText, getText] of pendingTexts) {
    lastText.current = getText();
    if (lastText.current) texts.add(lastText.current);
  }
  pendingTexts.clear();
  if (texts.size > 0) device.announce([...texts].join('\n'), { queue: true });
};

const queueAnnouncement = (lastText: LastTextRef, getText: () => string) => {
  if (pendingTexts.size === 0) {
    clearTimeout(timer);
    timer = setTimeout(announcePendingTexts, BATCH_MS);
  }
  pendingTexts.set(lastText, getText);
};

/**
 * Makes screen readers announce a text when it appears or changes. Equal texts are announced only once.
 *
 * The announcement waits until the screen is focused and the screen reader has finished the screen's title. `getText`
 * is called after this wait, because parts of the text may load late.
 *
 * Returns a function that checks for a new text. It also runs after every render.
 */
export const useAnnouncement = (getText: () => string) => {
  const lastText = useRef('');
  const isInFront = useIsScreenActive();

  const announceIfChanged = () => {
    const text = getText();
    if (!text) lastText.current = '';
    if (isInFront && text !== lastText.current) queueAnnouncement(lastText, getText);
    else pendingTexts.delete(lastText);
  };
  useEffect(announceIfChanged);
  useEffect(() => () => void pendingTexts.delete(lastText), []);

  return announceIfChanged;
};
