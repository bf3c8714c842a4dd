import { type RefObject, useEffect, useRef } from 'react';

import { device } from '@/platform/device';

import { useIsScreenActive } from '../useIsScreenActive';

/** Texts that appear within this time are announced together. */
const BATCH_MS = 300;

/**
 * Functions that return the texts to announce next. Each component has one entry. Its key is the ref in which the
 * component stores the text that it announced last.
 */
const pendingTexts = new Map<RefObject<string>, () => string>();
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

const queueAnnouncement = (lastText: RefObject<string>, getText: () => string) => {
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

  const check = () => {
    const text = getText();
    if (!text) lastText.current = '';
    if (isInFront && text !== lastText.current) queueAnnouncement(lastText, getText);
    else pendingTexts.delete(lastText);
  };
  useEffect(check);
  useEffect(() => () => void pendingTexts.delete(lastText), []);

  return check;
};
