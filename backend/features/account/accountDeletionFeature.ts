import type { Person } from '../../content/people';
import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';
import { hasInviter } from './guestInvitationsFeature';

declare module '../../content/people' {
  interface Person {
    /**
     * Whether the user has deleted the account. The account keeps working for a while, so that the user can restore it.
     */
    isMarkedForDeletion?: boolean;
  }
}

export const accountDeletionFeature: BackendFeature = {
  main: {
    Mutation: {
      deleteUser(_root, _args, request) {
        getSignedInPerson(request).isMarkedForDeletion = true;
        return { success: true };
      },
      restoreUser(_root, _args, request) {
        const person = getSignedInPerson(request);
        const isAllowed = person.userType === 1 || hasInviter(request.world, person);
        if (isAllowed) person.isMarkedForDeletion = false;
        return { success: isAllowed };
      },
    },
    User: { deleted: ({ isMarkedForDeletion = false }: Person) => isMarkedForDeletion },
  },
};
