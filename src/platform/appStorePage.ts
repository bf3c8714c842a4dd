import { PLAY_STORE_LINK } from '@/env';

import type { AppStorePage } from './contract';

export const appStorePage: AppStorePage = { link: PLAY_STORE_LINK };
