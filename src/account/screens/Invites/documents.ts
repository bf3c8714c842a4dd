import { graphql } from '@/state/graphql';

export const LOVED_ONE_QUERY = graphql(`
  query InvitationTokenAndUsage {
    invitationTokenAndUsage {
      shareableTokenId
      entitlement
      invitees {
        id
        firstName
        lastName
        status
        deletionAt
      }
    }
  }
`);

export const REVOKE_LOVED_ONE_MUTATION = graphql(`
  mutation RevokeInvitee($input: RevokeInvitationForInviteeInput!) {
    revokeInvitationForInvitee(input: $input) {
      tokenIsRevoked
    }
  }
`);
