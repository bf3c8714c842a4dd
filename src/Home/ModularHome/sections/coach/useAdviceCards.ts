import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logException } from '@/app/logging';
import type { AdviceCardItem } from '@/Assistant';

import { fetchAdviceCards, orderAdviceCards } from './adviceCards';

/** Asks for the cards whenever Home is looked at. Until that has ended there are none, not even an empty list. */
export const useAdviceCards = (onFailure: () => void) => {
  const isFocused = useIsFocused();
  const [cards, setCards] = useState<readonly AdviceCardItem[]>();
  const latestRequest = useRef(0);
  const latestAnswer = useRef(0);

  const refresh = useEffectEvent(() => {
    latestRequest.current += 1;
    const request = latestRequest.current;
    fetchAdviceCards().then(
      (answer) => {
        if (request < latestAnswer.current) return;
        latestAnswer.current = request;
        setCards((known) => (answer ? orderAdviceCards(answer) : (known ?? [])));
      },
      (error: unknown) => {
        logException(error);
        // What is shown already stays, and a later request may still bring the first cards.
        if (latestAnswer.current > 0 || request !== latestRequest.current) return;
        setCards([]);
        onFailure();
      },
    );
  });

  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);

  return cards;
};
