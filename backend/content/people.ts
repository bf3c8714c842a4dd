export interface Person {
  id: string;
  organisationId: string;
  email: string;
  password: string;
  firstName: string;
  lastName: string;
  joined: string;
}

export const people: Person[] = [
  {
    id: 'person-maya',
    organisationId: 'organisation-harbourpine',
    email: 'maya@harbourpine.example',
    password: 'calm-waters-7',
    firstName: 'Maya',
    lastName: 'Ellison',
    joined: '2026-03-02T09:00:00.000Z',
  },
];
