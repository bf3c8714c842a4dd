/** For people who lead others. */
export const managerCategories = [
  {
    id: 'category-managers',
    slug: 'made-for-managers',
    title: 'For managers',
    summary: 'For people who look after others at work, and sometimes forget themselves.',
    colourTheme: 'Blue' as const,
    parentId: 'category-work',
    featuredId: 'course-the-first-year-with-a-team',
    picture: 'between-two-meetings.webp',
  },
  {
    id: 'category-managers-talking',
    slug: 'good-conversations',
    title: 'Good conversations',
    summary: 'For the ones you look forward to, and the ones you put off.',
    colourTheme: 'Blue' as const,
    parentId: 'category-managers',
    featuredId: 'short-ask-twice',
    picture: 'a-kinder-voice.webp',
  },
  {
    id: 'category-managers-own-day',
    slug: 'your-own-day',
    title: 'Your own day',
    summary: 'Nobody leads well on an empty tank.',
    colourTheme: 'Blue' as const,
    parentId: 'category-managers',
    featuredId: 'short-one-hour-without-you',
    picture: 'one-thing-for-twenty-minutes.webp',
  },
];
