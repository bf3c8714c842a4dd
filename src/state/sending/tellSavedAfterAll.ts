import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';

/** For a sender's `tellAfterAll`, where no text says it better. */
export const tellSavedAfterAll = () => showToast({ text: i18n.t('shared:errors.messages.saved_after_all') });
