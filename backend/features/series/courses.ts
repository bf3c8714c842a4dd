/** What the service calls a series: a few days, one after the other. */
export interface Course {
  /**
   * Left out by the entries below, so `describe` builds it from the slug: 'better-nights' becomes
   * 'course-better-nights'.
   */
  id: string;
  /**
   * The default id and the default picture name both come from this, so a renamed slug changes
   * those two as well. The course files in the courses folder repeat it as a literal of their own.
   */
  slug: string;
  title: string;
  subtitle: string;
  /**
   * Typed by hand, not counted from the sessions. It has to agree with the length of `days` in the
   * course's own file: 5 for 'better-nights', where five days are written out, and 2 for
   * 'back-after-a-long-break', which has two.
   */
  totalDays: number;
  /** Lies with those of the shorts. */
  picture: string | null;
  /**
   * A plain string to the compiler, so a misspelt category still builds.
   */
  categoryId: string;
  /** The employer can follow who completes it. */
  isNotAnonymised: boolean;
}

/**
 * The fields without a default. `describe` requires these five through `Pick` and leaves the
 * others optional through `Partial`, so an entry that forgets its `totalDays` doesn't compile.
 */
type Told = 'slug' | 'title' | 'subtitle' | 'totalDays' | 'categoryId';

/**
 * The spread has to stay last, because later keys win over the defaults above it. With slug
 * 'back-after-a-long-break' the default picture would be 'back-after-a-long-break.webp', but that
 * entry passes `picture: null`, and null replaces it. An explicit undefined would overwrite a
 * default too, so leave a key out to get the default.
 */
const describe = (course: Pick<Course, Told> & Partial<Course>): Course => ({
  id: `course-${course.slug}`,
  picture: `${course.slug}.webp`,
  isNotAnonymised: false,
  ...course,
});

/**
 * Built once, when the module loads, and every importer gets the same array and objects: a change
 * made to one in place shows up everywhere. No step here checks that slugs differ, and two entries
 * with the same slug would end up with the same default id and picture.
 */
export const courses = [
  describe({
    slug: 'better-nights',
    title: 'Better nights',
    subtitle:
      'Trying harder has never put anybody to sleep. Five evenings of trying less, and of trusting your bed again.',
    totalDays: 5,
    categoryId: 'category-sleep',
  }),
  describe({
    slug: 'the-hour-before-bed',
    title: 'The hour before bed',
    subtitle: 'Two evenings to find out what really winds you down, and what only looks as if it did.',
    totalDays: 2,
    categoryId: 'category-sleep',
  }),
  describe({
    slug: 'sleep-after-a-night-shift',
    title: 'Sleep after a night shift',
    subtitle:
      'You come home as the street gets up. How to make a night out of a morning, and still have something of the day.',
    totalDays: 3,
    categoryId: 'category-sleep',
  }),
  describe({
    slug: 'how-to-say-no-and-stay-friends',
    title: 'How to say no and stay friends',
    subtitle:
      'A kind no is a skill like any other. Three short days, a few good sentences, and your Thursday afternoon back.',
    totalDays: 3,
    categoryId: 'category-work',
  }),
  describe({
    slug: 'back-after-a-long-break',
    title: 'Back after a long break',
    subtitle:
      'After an illness, a baby or a year away, even the coffee machine has changed. Two days to arrive at your own pace.',
    totalDays: 2,
    picture: null,
    categoryId: 'category-work',
    isNotAnonymised: true,
  }),
  describe({
    slug: 'be-nice-to-your-back',
    title: 'Be nice to your back',
    subtitle: 'It has carried you through every meeting so far. Three days of small thanks, with a chair and a wall.',
    totalDays: 3,
    categoryId: 'category-body',
  }),
  describe({
    slug: 'one-small-habit',
    title: 'One small habit',
    subtitle: 'Small enough for your worst day. Choose it, tie it to something you do anyway, and give it five tries.',
    totalDays: 5,
    categoryId: 'category-grow',
  }),
  describe({
    slug: 'call-an-old-friend',
    title: 'Call an old friend',
    subtitle:
      'You have been meaning to for months, and perhaps so have they. Three days, one message, no apologies needed.',
    totalDays: 3,
    categoryId: 'category-grow',
  }),
  describe({
    slug: 'a-weekend-with-nothing-on',
    title: 'A weekend with nothing on',
    subtitle:
      'Doing nothing takes practice. Saturday is for getting bored, and Sunday is for finding out what comes after that.',
    totalDays: 2,
    categoryId: 'category-relax',
  }),
  describe({
    slug: 'meditation-for-fidgets',
    title: 'Meditation for fidgets',
    subtitle: 'Five days, beginning with ten seconds. You may scratch your nose, and you may think about lunch.',
    totalDays: 5,
    categoryId: 'category-meditate',
  }),
  describe({
    slug: 'an-appointment-with-worry',
    title: 'An appointment with worry',
    subtitle:
      'Anxiety likes to call at bedtime. Give it a chair and fifteen minutes in the afternoon, and keep the night for sleep.',
    totalDays: 5,
    categoryId: 'category-overcome',
  }),
  describe({
    slug: 'when-you-miss-someone',
    title: 'When you miss someone',
    subtitle: 'Grief keeps no timetable, so this has none either. Three gentle days, as far apart as you need them.',
    totalDays: 3,
    categoryId: 'category-overcome',
  }),
];
