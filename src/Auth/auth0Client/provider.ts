import { AUTH0_CLIENT_ID, AUTH0_DOMAIN } from '@/env';
import { createIdentityProvider } from '@/platform/identityProvider';

export const identityProvider = createIdentityProvider({ domain: AUTH0_DOMAIN, clientId: AUTH0_CLIENT_ID });

export const file = 'auth0Client.ts';
