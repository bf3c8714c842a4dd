import { createCourse, createSegmentFromShort, createTextSegment } from '../../series/courses/course';

export const coursesForManagers = [
  createCourse({
    slug: 'the-first-year-with-a-team',
    title: 'The first year with a team',
    subtitle: 'You were good at your work, and so they gave you another job. Two days to get your bearings.',
    description:
      'Yesterday you were one of them, and today they go quiet when you come into the kitchen. Nearly everybody who leads a team has been there, and hardly anybody was taught how it’s done. This course has no model with four boxes. It has two questions for each person, and one for you.',
    benefits: [
      'You know what each person needs from you',
      'You hand over work without hovering above it',
      'You needn’t have an answer to everything',
    ],
    categoryId: 'category-managers-talking',
    picture: 'one-small-habit.webp',
    days: [
      {
        title: 'Two questions for everybody',
        highlights: ['Half an hour each', 'What to ask', 'What to do with the answers'],
        segments: [
          createTextSegment('What to ask', {
            icon: 'chat-square',
            minutes: 4,
            intro: 'Book half an hour with each person in your team. You bring two questions.',
            body: [
              { quote: 'What should I leave exactly as it is? And what would you change tomorrow?' },
              'Write down the answers in their words. Promise only one thing: that you’ll come back to each point, also when the answer is no.',
              'Then do one of the small things this week. Trust grows from kept promises, and small ones count in full.',
            ],
          }),
          createSegmentFromShort('Ask twice', {
            short: 'ask-twice',
            intro: 'For the person who said that everything was fine.',
          }),
        ],
      },
      {
        title: 'Let go of something',
        highlights: ['What only you can do', 'A task with its reason', 'Mistakes that are theirs'],
        segments: [
          createTextSegment('Give it away whole', {
            icon: 'pencil',
            minutes: 4,
            intro: 'Which task do you still do because you’re good at it? That one.',
            body: [
              {
                steps: [
                  'Choose somebody who would like to learn it, and not whoever is never busy enough.',
                  'Say what it’s for, and how you’ll both know that it’s done.',
                  'Agree on when you’ll look at it together. Until then, keep your hands in your pockets.',
                ],
              },
              'It will be done differently. Ask yourself whether it’s also worse. Often it’s only different.',
            ],
          }),
        ],
      },
    ],
  }),
  createCourse({
    slug: 'when-somebody-in-your-team-struggles',
    title: 'When somebody in your team struggles',
    subtitle: 'What you can notice, say and do, and where your part stops. Two short days.',
    description:
      'You see it before anybody says it: the late replies, the jokes that have stopped. You don’t have to find out what is wrong, and you shouldn’t try to treat it. But you may be the first person who asks, and that can change a lot.',
    benefits: [
      'You find words that don’t pry',
      'You know what you can offer at work',
      'You know when it’s urgent, and whom to call',
    ],
    categoryId: 'category-managers-talking',
    picture: 'hand-on-heart.webp',
    days: [
      {
        title: 'Say what you see',
        highlights: ['A quiet place', 'One sentence to begin', 'Listen more than you talk'],
        segments: [
          createTextSegment('One sentence to begin', {
            icon: 'chat-square',
            minutes: 5,
            intro: 'Choose a place where nobody listens, and a time without a next meeting.',
            body: [
              { quote: 'You’ve seemed tired in the last two weeks, and I wanted to ask how you are.' },
              'Name what you noticed, and no diagnosis. They may not want to talk. Then say that the offer stands, and ask again next week.',
              {
                points: [
                  'Ask what would help at work: other hours, fewer tasks, a day off.',
                  'Ask who else may know. Don’t tell anybody more than that.',
                  'Tell them about Help and Talk, and that you won’t learn whether they use it.',
                ],
              },
            ],
          }),
        ],
      },
      {
        title: 'When it can’t wait',
        highlights: ['The direct question', 'Nobody stays alone', 'Afterwards, you'],
        segments: [
          createTextSegment('The direct question', {
            icon: 'thinking',
            minutes: 5,
            intro: 'Somebody says that there is no point any more, or says goodbye in an odd way. Then ask.',
            body: [
              { quote: 'Are you thinking of suicide?' },
              'The question doesn’t put the idea into their head. If the answer is yes, or if you aren’t sure:',
              {
                points: [
                  'Stay with them, or stay on the phone.',
                  'Call your local emergency number if they are in danger now.',
                  'Otherwise call a crisis line or a doctor together, today.',
                  'Don’t promise to keep it secret. Do promise to tell only those who can help.',
                ],
              },
              'Afterwards, talk to somebody yourself. You can call the support services as a manager, without naming the person.',
            ],
          }),
          createSegmentFromShort('What isn’t yours to carry', {
            short: 'what-isnt-yours-to-carry',
            intro: 'For the way home.',
          }),
        ],
      },
    ],
  }),
  createCourse({
    slug: 'a-calendar-with-air-in-it',
    title: 'A calendar with air in it',
    subtitle: 'Your team copies your hours, whatever you tell them. Two days to make them worth copying.',
    description:
      'You write “no need to answer tonight” at half past ten, and three people answer. This course looks at your week as your team sees it. You’ll cancel something, move something, and keep one hour for thinking.',
    benefits: ['At least one meeting fewer', 'An hour a week that is really free', 'A team that dares to go home'],
    categoryId: 'category-managers-own-day',
    picture: 'between-two-meetings.webp',
    days: [
      {
        title: 'Cancel something',
        highlights: ['A look at next week', 'Three questions for each meeting'],
        segments: [
          createTextSegment('Three questions for each meeting', {
            icon: 'timer',
            minutes: 5,
            intro: 'Open next week. Take the meetings that come round again and again.',
            body: [
              {
                steps: [
                  'What would happen if it didn’t take place?',
                  'Who has to be there? Who only comes so as not to miss anything?',
                  'Would half the time do?',
                ],
              },
              'Cancel one, today, for four weeks. If nobody misses it, it was the right one.',
            ],
          }),
        ],
      },
      {
        title: 'Keep an hour',
        highlights: ['Your best hour', 'Who to ask instead', 'A first try'],
        segments: [
          createTextSegment('Your best hour', {
            icon: 'journal',
            minutes: 3,
            intro: 'When do you think most clearly? That hour is now taken.',
            body: [
              'Put it into your calendar with its real name, “thinking”. Your team may do the same. Say who decides while you’re away, and mean it.',
              'And the messages at half past ten? Write them, if they keep you awake. But let them go out in the morning.',
            ],
          }),
          createSegmentFromShort('One hour without you', {
            short: 'one-hour-without-you',
            intro: 'Twenty minutes to begin with.',
          }),
        ],
      },
    ],
  }),
];
