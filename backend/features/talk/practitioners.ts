export interface Practitioner {
  id: string;
  firstName: string;
  lastName: string;
  city: string;
  languages: string[];
}

const names = [
  'Ines Carvalho',
  'Daniel Hart',
  'Priya Nair',
  'Oskar Lind',
  'Hannah Weiss',
  'Kofi Mensah',
  'Laura Bianchi',
  'Yuki Tanaka',
  'Sean Doyle',
  'Fatima Zahra',
  'Marek Novak',
  'Grace Turner',
  'Elif Demir',
  'Noah Peters',
];

/** Two pages of them. */
export const practitioners: Practitioner[] = names.map((name, index) => {
  const [firstName = '', lastName = ''] = name.split(' ');
  return { id: `practitioner-${index + 1}`, firstName, lastName, city: 'London', languages: ['en'] };
});
