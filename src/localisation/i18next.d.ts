import 'i18next';

import type { enGB } from './catalogues/en-GB';

declare module 'i18next' {
  interface CustomTypeOptions {
    compatibilityJSON: 'v3';
    defaultNS: never;
    resources: typeof enGB;
    returnNull: false;
  }
}
