import { WEB_DOMAIN, WEB_SCHEME } from '@/env';

/** The claim of the ID token that tells a first sign-in. The provider adds it under this very name. */
export const firstLoginCustomClaim = `${WEB_SCHEME}://${WEB_DOMAIN}/is_first_login`;
