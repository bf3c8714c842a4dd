import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logException } from '@/app/logging';
import { useAppState } from '@/app/useAppState';
import type { AdviceCardItem } from '@/Assistant';

import { fetchAdviceCards, orderAdviceCards } from './adviceCards';

/**
 * Asks for the cards whenever Home is looked at, and until they are there whenever the app comes back. Before the first
 * answer there are none, not even an empty list.
 */
export const useAdviceCards = () => {
  const isFocused = useIsFocused();
  const [cards, setCards] = useState<readonly AdviceCardItem[]>();
  const [isUnreachable, setIsUnreachable] = useState(false);
  const latestRequest = useRef(0);
  const latestAnswer = useRef(0);

  const refresh = () => {
    latestRequest.current += 1;
    const request = latestRequest.current;
    return fetchAdviceCards().then(
      (answer) => {
        if (request < latestAnswer.current) return;
        latestAnswer.current = request;
        setCards((known) => (answer ? orderAdviceCards(answer) : (known ?? [])));
      },
      (error: unknown) => {
        logException(error);
        // A later request may still bring the first cards.
        if (request === latestRequest.current) setIsUnreachable(true);
      },
    );
  };

  const refreshOnLook = useEffectEvent(refresh);
  useEffect(() => {
    if (isFocused) void refreshOnLook();
  }, [isFocused]);

  // What is shown already stays.
  const hasFailed = isUnreachable && !cards;
  useAppState({ onForeground: () => hasFailed && void refresh() });

  return { cards, hasFailed, refresh };
};
