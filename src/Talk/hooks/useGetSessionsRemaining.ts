import { useQuery } from '@apollo/client/react';

import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { USER_QUERY } from '@/Services/User';
import { useGatewayQuery } from '@/state';

import {
  ACCOUNT_SESSION_LIMIT_QUERY,
  TALK_CONTACT_SESSION_LIMITS_QUERY,
  TALK_USER_SESSION_LIMITS_QUERY,
} from '../gateway/allowanceDocuments';
import { getNodes } from '../gateway/records';
import { hasUnlimitedSessions } from './sessionLimit';

export const useGetSessionsRemaining = () => {
  const user = useQuery(USER_QUERY);
  const allowance = useGatewayQuery(TALK_USER_SESSION_LIMITS_QUERY, {
    variables: {},
    errorPolicy: 'all',
    // The line that tells of it stays while this is asked again.
    notifyOnNetworkStatusChange: false,
  });
  useRefetchOnFocus(allowance.refetch, false);
  const account = useGatewayQuery(ACCOUNT_SESSION_LIMIT_QUERY, {});
  const tevoliUserId = user.data?.user?.id ?? '';
  const contact = useGatewayQuery(TALK_CONTACT_SESSION_LIMITS_QUERY, {
    variables: { first: 1, tevoliUserId },
    skip: !tevoliUserId,
  });

  const answers = [user, allowance, account, contact];
  return {
    sessionsRemaining: allowance.data?.tevoliUserSessionLimits?.amountRemaining ?? 0,
    userHasUnlimitedSessions: hasUnlimitedSessions(
      account.data?.tevoliAccount?.tevoliAccountSettings?.sessionLimitAmount,
      getNodes(contact.data?.contacts)[0]?.sessionLimitOverride,
    ),
    loading: answers.some(({ loading }) => loading),
    errors: answers.flatMap(({ error }) => error ?? []),
  };
};
