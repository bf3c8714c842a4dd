import { openComposer, openInbox } from 'react-native-email-link';

import type { Mail } from './contract';

// The package's own words are English only.
const options = { removeText: true };

export const mail: Mail = {
  async openInbox() {
    await openInbox(options);
  },
  async compose(recipient) {
    await openComposer({ ...options, to: recipient });
  },
};
