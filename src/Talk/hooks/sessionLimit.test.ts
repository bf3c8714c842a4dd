import { hasUnlimitedSessions } from './sessionLimit';

test.each([
  { organisation: 52, person: null, sessions: 'unlimited' },
  { organisation: -1, person: undefined, sessions: 'unlimited' },
  { organisation: 10, person: 52, sessions: 'unlimited' },
  { organisation: 52, person: 10, sessions: 'limited' },
  { organisation: 52, person: 0, sessions: 'unlimited' },
  { organisation: null, person: null, sessions: 'limited' },
])(
  'the number of sessions is $sessions if the organisation’s limit is $organisation and the user’s is $person',
  ({ organisation, person, sessions }) => {
    expect(hasUnlimitedSessions(organisation, person)).toBe(sessions === 'unlimited');
  },
);
