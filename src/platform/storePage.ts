import { PLAY_STORE_LINK } from '@/env';

import type { StorePage } from './contract';

export const storePage: StorePage = { link: PLAY_STORE_LINK };
