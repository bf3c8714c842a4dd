import { useAnnouncement } from './useAnnouncement';

/**
 * Makes screen readers announce `message` when it changes. While the app is in the background, the announcement waits.
 */
export const useAnnounceAccessibilityMessage = ({ message = '' }: { message?: string }) => {
  useAnnouncement(() => message);
};
