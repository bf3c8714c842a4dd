import { APP_STORE_LINK, PLAY_STORE_LINK } from '@/env';

import type { AppStorePage } from './contract';
import { device } from './device';

export const appStorePage: AppStorePage = { link: device.os === 'ios' ? APP_STORE_LINK : PLAY_STORE_LINK };
