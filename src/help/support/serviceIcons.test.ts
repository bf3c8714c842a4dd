import { SolidLifebuoy } from '@/design/icons';

import { getServiceIcon } from './serviceIcons';

test.each([null, '', 'gardening', 'constructor'])('a service with the icon %j has the lifebuoy', (name) => {
  expect(getServiceIcon(name)).toBe(SolidLifebuoy);
});
