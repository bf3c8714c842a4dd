import { hasUnlimitedSessions } from './sessionLimit';

test.each([
  { organisation: 52, person: null, sessions: 'unlimited' },
  { organisation: -1, person: undefined, sessions: 'unlimited' },
  { organisation: 10, person: 52, sessions: 'unlimited' },
  { organisation: 52, person: 10, sessions: 'limited' },
  { organisation: 52, person: 0, sessions: 'unlimited' },
  { organisation: null, person: null, sessions: 'limited' },
])(
  'sessions are $sessions with an organisation limit of $organisation and a user limit of $person',
  ({ organisation, person, sessions }) => {
    expect(hasUnlimitedSessions(organisation, person)).toBe(sessions === 'unlimited');
  },
);
