/** With the ids by which people choose theirs. */
export const COUNTRIES = {
  Australia: 'AU',
  Canada: 'CA',
  Germany: 'DE',
  Ireland: 'IE',
  Portugal: 'PT',
  'United Arab Emirates': 'AE',
  'United Kingdom': 'GB',
  'United States of America': 'US',
};

export interface Practitioner {
  id: string;
  firstName: string;
  lastName: string;
  type: 'coach' | 'therapist';
  title: string | null;
  profession: string;
  /** A file in `portraits`. */
  portrait: string | null;
  languages: string[];
  city: string | null;
  state: string | null;
  /** Null for who works anywhere. */
  country: keyof typeof COUNTRIES | null;
  /** Null for who works in the whole country. */
  licensedStates: string[] | null;
  /** The names that their texts have in the app. */
  approaches: string[];
  areasOfExpertise: string[];
  clientGroups: string[];
  /** To the questions of their kind, in order. */
  answers: string[];
  timeZone: string;
  /** From 0 for Sunday. */
  workingDays: number[];
  /** Whole hours where they live. The last session ends before the second. */
  workingHours: [from: number, until: number];
  diary: 'open' | 'full' | 'open from next month' | 'requests only';
}

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

const split = (words = '') => words.split(' ').filter(Boolean);

/** A profile as it is written, with blanks between the entries of a list. */
export interface Profile {
  name: string;
  type: 'coach' | 'therapist';
  profession?: string;
  hasPortrait?: false;
  languages: string;
  city: string;
  /** Where they live comes first. Therapists may work in these alone, coaches in the whole country. */
  states?: string[];
  approaches: string;
  focus: string;
  clients?: string;
  timeZone?: string;
  /** "Mon Tue 9-17" */
  hours: string;
  diary?: Practitioner['diary'];
  answers: [about: string, approach: string, importance: string, success: string];
}

export const introduce = (
  home: Pick<Practitioner, 'country' | 'timeZone'>,
  { name, type, profession = type, states, hours, ...profile }: Profile,
): Practitioner => {
  const [firstName = '', ...lastNames] = name.split(' ');
  const id = name
    .normalize('NFD')
    .replace(/[^\w -]/g, '')
    .replaceAll(' ', '-')
    .toLowerCase();
  const [, days, from, until] = /^(.*) (\d+)-(\d+)$/.exec(hours) ?? [];
  return {
    id,
    firstName,
    lastName: lastNames.join(' '),
    type,
    title: profession.replaceAll('_', ' ').replace(/^./, (letter) => letter.toUpperCase()),
    profession,
    portrait: profile.hasPortrait === false ? null : `${id}.webp`,
    languages: split(profile.languages),
    city: profile.city,
    state: states?.[0] ?? null,
    country: home.country,
    licensedStates: type === 'therapist' && states ? states : null,
    approaches: split(profile.approaches),
    areasOfExpertise: split(profile.focus),
    clientGroups: split(profile.clients),
    answers: profile.answers,
    timeZone: profile.timeZone ?? home.timeZone,
    workingDays: split(days).map((day) => WEEKDAYS.indexOf(day)),
    workingHours: [Number(from), Number(until)],
    diary: profile.diary ?? 'open',
  };
};
