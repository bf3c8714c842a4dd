import { useMemo } from 'react';

import { getUserLocale, useTranslation } from '@/localisation';

import type { MappedMessage } from '../../state/messages';
import { formatDateLabel } from './formatDateLabel';
import { groupMessages } from './groupMessages';

/** The messages by days. */
export const useMessageSections = (messages: readonly MappedMessage[]) => {
  const { t } = useTranslation('assistant');
  const locale = getUserLocale();
  const todayTitle = t('chat.today_session_title.text');
  const yesterday = t('chat.yesterday_session_title.text');
  const lastWeek = t('chat.last_week_session_title_prefix.text');

  const sections = useMemo(
    () => groupMessages(messages, (date) => formatDateLabel(date, locale, todayTitle, yesterday, lastWeek)),
    [messages, locale, todayTitle, yesterday, lastWeek],
  );
  return { sections, todayTitle, hasToday: sections.at(-1)?.title === todayTitle };
};
