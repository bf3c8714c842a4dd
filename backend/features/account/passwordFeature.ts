import { ServiceError } from '../../errors';
import { changePassword, getSignedInPerson, startLoginSession } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';

interface Change {
  currentPassword: string;
  newPassword: string;
}

export const passwordFeature: BackendFeature = {
  main: {
    Mutation: {
      updateUserPassword(_root, { input }: { input: Change }, request) {
        const person = getSignedInPerson(request);
        if (person.password !== input.currentPassword) throw new ServiceError('Incorrect current password');
        changePassword(request.world, person, input.newPassword);
        return { token: startLoginSession(request.world, person).token };
      },
    },
  },
};
