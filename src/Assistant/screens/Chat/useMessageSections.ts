import { useNow } from '@/Common/useNow';
import { useTranslation } from '@/localisation';

import { CONVERSATION_CHUNK_SIZE } from '../../hooks/conversationHistory';
import type { MappedMessage } from '../../state/messages';
import { formatDateLabel } from './formatDateLabel';
import { groupMessages } from './groupMessages';
import type { useRenderedMessages } from './useRenderedMessages';

/**
 * Groups the rendered messages by day. `hasMessagesToday` is true if the conversation has messages from today, even if
 * they aren't rendered.
 */
export const useMessageSections = (
  messages: readonly MappedMessage[],
  { shownMessages, isNewestShown }: ReturnType<typeof useRenderedMessages>,
) => {
  const { t, i18n } = useTranslation('assistant');
  const now = useNow();
  const today = t('chat.today_session_title.text');
  const yesterday = t('chat.yesterday_session_title.text');
  const lastWeek = t('chat.last_week_session_title_prefix.text');
  const group = (some: readonly MappedMessage[]) =>
    groupMessages(some, (date) => formatDateLabel(date, i18n.language, today, yesterday, lastWeek, now));

  const sections = group(shownMessages);
  const newest = isNewestShown ? sections : group(messages.slice(-CONVERSATION_CHUNK_SIZE));
  return { sections, todayTitle: today, hasMessagesToday: newest.at(-1)?.title === today };
};
