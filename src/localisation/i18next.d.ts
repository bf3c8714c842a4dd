import 'i18next';

import type { enGB } from './catalogues/en-GB';

declare module 'i18next' {
  interface CustomTypeOptions {
    // Outside a screen a key always names its namespace.
    defaultNS: [never, ...(keyof typeof enGB)[]];
    resources: typeof enGB;
  }
}
