import { APP_STORE_LINK, PLAY_STORE_LINK } from '@/env';

import type { StorePage } from './contract';
import { device } from './device';

export const storePage: StorePage = { link: device.os === 'ios' ? APP_STORE_LINK : PLAY_STORE_LINK };
