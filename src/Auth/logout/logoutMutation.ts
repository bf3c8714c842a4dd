import { graphql } from '@/state/graphql';

export const LOGOUT_MUTATION = graphql(`
  mutation Logout($logOutReason: String, $logOutForced: Boolean) {
    logout(logOutReason: $logOutReason, logOutForced: $logOutForced) @client
  }
`);
