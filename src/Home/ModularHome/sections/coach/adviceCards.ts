import { type AdviceCardItem, getChatApiHeaders, ChatTimeoutMs, withTimeLimit } from '@/Assistant';
import { CHAT_API_URL } from '@/env';

const PATH = 'conversation_advice_cards';
const DEFAULT_CARD = /^default-advice-card-/;

const isAdviceCard = (item: unknown): item is AdviceCardItem =>
  typeof item === 'object' &&
  item !== null &&
  'id' in item &&
  typeof item.id === 'string' &&
  'value' in item &&
  (item.value === null || typeof item.value === 'string');

/** Resolves to null if the user has no access to the AI coach. */
export const fetchAdviceCards = (): Promise<readonly AdviceCardItem[] | null> =>
  withTimeLimit(ChatTimeoutMs.read, undefined, async (signal) => {
    const response = await fetch(`${CHAT_API_URL}/${PATH}`, {
      headers: { 'Content-Type': 'application/json', Accept: 'application/json', ...(await getChatApiHeaders()) },
      signal,
    });
    if (response.status === 403) return null;
    if (response.status !== 200) throw new Error(`Returned status of ${response.status} from ${PATH} request`);

    const body = await response.text();
    if (!body) throw new Error(`No response body returned from ${PATH} request`);
    const cards: unknown = JSON.parse(body);
    if (!Array.isArray(cards)) throw new Error(`No list returned from ${PATH} request`);
    return cards.filter(isAdviceCard);
  });

/** Puts the user's personal advice cards before the default ones. */
export const orderAdviceCards = (cards: readonly AdviceCardItem[]) => [
  ...cards.filter(({ id }) => !DEFAULT_CARD.test(id)),
  ...cards.filter(({ id }) => DEFAULT_CARD.test(id)),
];
