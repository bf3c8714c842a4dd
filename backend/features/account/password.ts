import { ServiceError } from '../../errors';
import { changePassword, getPerson, startSession } from '../core/session';
import type { Feature } from '../feature';

interface Change {
  currentPassword: string;
  newPassword: string;
}

export const password: Feature = {
  main: {
    Mutation: {
      updateUserPassword(_root, { input }: { input: Change }, request) {
        const person = getPerson(request);
        if (person.password !== input.currentPassword) throw new ServiceError('Incorrect current password');
        changePassword(request.world, person, input.newPassword);
        return { token: startSession(request.world, person).token };
      },
    },
  },
};
