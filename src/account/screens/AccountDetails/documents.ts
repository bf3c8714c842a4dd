import { graphql } from '@/state/graphql';

export const USER_DELETION_STATUS_QUERY = graphql(`
  query AccountDetailsUserDeletionStatus {
    user {
      deleted
      userType {
        id
      }
    }
  }
`);

export const DELETE_USER_MUTATION = graphql(`
  mutation DeleteUser {
    deleteUser {
      success
    }
  }
`);

export const RESTORE_USER_MUTATION = graphql(`
  mutation RestoreUser {
    restoreUser {
      success
    }
  }
`);
