import { getUserLocale, useTranslation } from '@/localisation';

import { CONVERSATION_CHUNK_SIZE } from '../../hooks/conversationHistory';
import type { MappedMessage } from '../../state/messages';
import { formatDateLabel } from './formatDateLabel';
import { groupMessages } from './groupMessages';
import type { useShownMessages } from './useShownMessages';

/** Looked up once, and not again with each word that comes. */
const useDayTitles = () => {
  const { t } = useTranslation('assistant');
  return {
    today: t('chat.today_session_title.text'),
    yesterday: t('chat.yesterday_session_title.text'),
    lastWeek: t('chat.last_week_session_title_prefix.text'),
  };
};

/** The shown messages by days, and whether something was said today. */
export const useMessageSections = (
  messages: readonly MappedMessage[],
  { shownMessages, isNewestShown }: ReturnType<typeof useShownMessages>,
) => {
  // The view outlives a visit, and the next one may be on another day.
  'use no memo';
  const { today, yesterday, lastWeek } = useDayTitles();
  const locale = getUserLocale();
  const group = (some: readonly MappedMessage[]) =>
    groupMessages(some, (date) => formatDateLabel(date, locale, today, yesterday, lastWeek));

  const sections = group(shownMessages);
  const newest = isNewestShown ? sections : group(messages.slice(-CONVERSATION_CHUNK_SIZE));
  return { sections, todayTitle: today, hasToday: newest.at(-1)?.title === today };
};
