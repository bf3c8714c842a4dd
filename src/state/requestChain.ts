import { ApolloLink } from '@apollo/client';

import { answerLink } from './links/answerLink';
import { authLink } from './links/authLink';
import localeLink from './links/localeLink';
import { repeatLink } from './links/repeatLink';
import { markAsSent, noteUnsent } from './links/sentLinks';
import serverErrorLink from './links/serverErrorLink';
import { timeoutLink } from './links/timeoutLink';
import offlineLink from './offlineLink';

/**
 * What every request passes on its way to the transport. The first limit covers all attempts and the time in the queue,
 * the second each attempt. What is set behind the queue is current when the request leaves.
 */
export const createRequestChain = (transport: ApolloLink, leadingLinks: readonly ApolloLink[]): ApolloLink =>
  ApolloLink.from([
    noteUnsent,
    ...leadingLinks,
    timeoutLink,
    offlineLink,
    authLink,
    localeLink,
    serverErrorLink,
    repeatLink,
    timeoutLink,
    markAsSent,
    answerLink,
    transport,
  ]);
