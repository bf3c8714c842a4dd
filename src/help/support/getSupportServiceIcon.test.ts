import { SolidLifebuoy } from '@/design/icons';

import { getSupportServiceIcon } from './getSupportServiceIcon';

test.each([null, '', 'gardening', 'constructor'])(
  'shows a lifebuoy for a support service with the unknown icon %j',
  (name) => {
    expect(getSupportServiceIcon(name)).toBe(SolidLifebuoy);
  },
);
