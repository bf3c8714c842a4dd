import type { Person } from '../../content/people';
import type { World } from '../../world';
import { getPerson } from '../core/session';
import type { Feature } from '../feature';

interface Guest {
  /** The same as the person's, once they have an account. */
  id: string;
  inviterId: string;
  firstName: string;
  lastName: string;
  status: 'ACTIVATED' | 'AWAITING_ACTIVATION' | 'REVOKED';
  /** When a revoked guest is deleted. */
  deletionAt: string | null;
}

declare module '../../content' {
  interface Content {
    guests: Guest[];
    /** How many guests each employee may have. */
    seatsForGuests: number;
  }
}

const DAY = 24 * 60 * 60 * 1000;
const DAYS_UNTIL_DELETION = 7;

const getDeletionDate = (days: number) => new Date(Date.now() + days * DAY).toISOString();

export const hasInviter = ({ guests, people }: World, { id }: Person) => {
  const inviterId = guests.find((guest) => guest.id === id)?.inviterId;
  return people.some((person) => person.id === inviterId);
};

export const guests: Feature = {
  content: {
    seatsForGuests: 4,
    guests: [
      {
        id: 'person-theo',
        inviterId: 'person-maya',
        firstName: 'Theo',
        lastName: 'Ellison',
        status: 'ACTIVATED',
        deletionAt: null,
      },
      {
        id: 'person-wren',
        inviterId: 'person-maya',
        firstName: 'Wren',
        lastName: 'Abara',
        status: 'AWAITING_ACTIVATION',
        deletionAt: null,
      },
      {
        id: 'person-oskar',
        inviterId: 'person-maya',
        firstName: 'Oskar',
        lastName: 'Lindqvist',
        status: 'REVOKED',
        deletionAt: getDeletionDate(4.5),
      },
    ],
  },
  main: {
    Mutation: {
      revokeInvitationForInvitee(_root, { input }: { input: { inviteeId: string } }, request) {
        const person = getPerson(request);
        const guest = request.world.guests.find(
          ({ id, inviterId, status }) => id === input.inviteeId && inviterId === person.id && status !== 'REVOKED',
        );
        if (guest) Object.assign(guest, { status: 'REVOKED', deletionAt: getDeletionDate(DAYS_UNTIL_DELETION) });
        return { tokenIsRevoked: guest !== undefined };
      },
    },
    Query: {
      invitationTokenAndUsage(_root, _args, request) {
        const person = getPerson(request);
        if (person.userType !== 1) return null;
        return {
          entitlement: request.world.seatsForGuests,
          invitees: request.world.guests.filter(({ inviterId }) => inviterId === person.id),
          shareableTokenId: `invitation-of-${person.id}`,
        };
      },
    },
  },
};
