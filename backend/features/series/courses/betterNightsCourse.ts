/*
 * Builds a five-day sleep course that asks the same kind of thing at both ends: a questionnaire
 * segment opens the first day, and another closes the last. Those two segments are given only a
 * title, while the questions stand once, on the course itself. Between them, texts and shorts are
 * lined up in the order in which a reader should meet them, since later sessions lean on habits
 * and words from earlier ones. All of it is evaluated on import, segments first and the course
 * last, and the result is a single shared value.
 */
import { createQuestionnaireSegment, createCourse, createSegmentFromShort, createTextSegment } from './course';

export const betterNightsCourse = createCourse({
  slug: 'better-nights',
  title: 'Better nights',
  subtitle:
    'Trying harder has never put anybody to sleep. Five evenings of trying less, and of trusting your bed again.',
  description:
    'Sleep is one of the few things that get worse the more we work at them. So this course gives you less to do at night, and two or three small things to do by day. They come from cognitive behavioural therapy for insomnia, or CBT, which guidelines recommend before any tablet. Do one session a day, in the afternoon or early evening, and give each idea a few nights before you judge it.',
  benefits: [
    'Many people fall asleep more easily once their bed is for sleeping again',
    'A steady time to get up gives your body clock something to hold on to',
    'A bad night becomes more of a nuisance, and less of a threat',
  ],
  categoryId: 'category-sleep',
  questions: [
    { text: 'I look forward to going to bed.', ends: ['Not at all', 'Very much'] },
    {
      text: 'When I wake up in the middle of the night and can’t go back to sleep at once, I know what to do instead of lying there and looking at the clock.',
      ends: ['Not at all', 'Completely'],
    },
    { text: 'After a bad night I can still have a decent day.', ends: ['Never', 'Always'] },
  ],
  days: [
    {
      title: 'Stop trying so hard',
      highlights: ['Why effort keeps you awake', 'One thing to leave out tonight', 'Five minutes of slow breath'],
      segments: [
        createQuestionnaireSegment('Before you start'),
        createTextSegment('Sleep is like a cat', {
          icon: 'chat-square',
          minutes: 2,
          intro: 'Call it, and it looks at you from the top of the wardrobe. Read a book, and it’s on your lap.',
          body: [
            'Sleep comes when we are tired and feel safe enough to stop paying attention. Trying to sleep is paying attention. So is working out how many hours are left.',
            'You can’t do the sleeping. You can be a good lap: warm, quiet and busy with something else.',
            'That is also why one bad night so often brings another. It isn’t that you have forgotten how. You have started to watch.',
          ],
        }),
        createTextSegment('Tonight, lose the clock', {
          icon: 'timer',
          minutes: 2,
          body: [
            'There is only one task for tonight, and it takes ten seconds.',
            {
              steps: [
                'Set your alarm, if you need one.',
                'Turn the clock to the wall. Put your phone where you can hear it but not reach it.',
                'If you wake up, don’t find out what time it is.',
              ],
            },
            'Your head will offer to guess. “It must be four.” You can answer: “Perhaps.” The alarm knows, and that is enough.',
          ],
        }),
        createSegmentFromShort('Let the day go', {
          short: 'let-the-day-go',
          intro:
            'Try this now, and again in bed if you like it. You aren’t trying to fall asleep. You are only keeping the notes company.',
        }),
      ],
    },
    {
      title: 'Bed is for sleeping',
      highlights: ['What your bed has learnt', 'A place to be awake in', 'A rehearsal for three in the morning'],
      segments: [
        createTextSegment('What your bed has learnt', {
          icon: 'thinking',
          minutes: 3,
          intro: 'Do you get sleepy on the sofa, and wide awake as soon as your head touches the pillow?',
          body: [
            'Then your bed has learnt something. After enough nights of tossing about, it means: this is where we worry. It can learn the opposite, as children do, by seeing the same thing again and again.',
            {
              points: [
                'Go to bed when you are sleepy. That isn’t the same as tired: sleepy is when your eyes close by themselves.',
                'Leave emails, films and arguments in another room. Sex may stay.',
                'If you have been awake for what feels like twenty minutes, get up. Come back when you are sleepy, as often as it takes.',
              ],
            },
            'The last one is hard, and it does the most. If getting up at night isn’t safe or easy for you, sit up, put on a low light and do your quiet thing there.',
          ],
        }),
        createTextSegment('Furnish your waiting room', {
          icon: 'pencil',
          minutes: 4,
          intro:
            'Nobody wants to leave a warm bed for a cold kitchen. Prepare the place now, while you are awake and kind.',
          body: [
            {
              steps: [
                'Choose a chair. Put a blanket on it.',
                'Choose a lamp that is just bright enough to read by.',
                'Choose something pleasant that can be stopped at any moment: a jigsaw, knitting, a book you have read before.',
              ],
            },
            'That’s it. If you need the chair tonight, it’s ready. If you don’t, somebody else will be pleased with it in the morning.',
          ],
        }),
        createSegmentFromShort('A rehearsal for three in the morning', {
          short: 'awake-at-three',
          intro:
            'Sit in your chair and listen for a few minutes by daylight. At night it will be a place that you know.',
        }),
      ],
    },
    {
      title: 'One time to get up',
      highlights: ['The end of the night that you can choose', 'Light before coffee', 'What to do about Sundays'],
      segments: [
        createTextSegment('You can’t choose when you fall asleep', {
          icon: 'timer',
          minutes: 3,
          intro: 'You can choose when you get up. Oddly enough, that is the end that steers the other.',
          body: [
            'Pick a time that you can keep on seven days a week, within half an hour or so. Write it on a note: “I get up at …”',
            'After a bad night you will want to sleep in. That borrows sleep from the next one. Get up, be grumpy, and let the tiredness work for you in the evening.',
            'A nap is fine if you need one: twenty minutes, before three o’clock. And if you are too sleepy to drive, don’t. No routine is worth that.',
          ],
        }),
        createSegmentFromShort('Tomorrow’s first five minutes', {
          short: 'learn-one-bird',
          intro:
            'Daylight tells your body clock that the day has begun. Have your first cup by a window or on the doorstep, and see who else is up. Here is what to listen for.',
        }),
        createTextSegment('But what about Sundays?', {
          icon: 'smile',
          minutes: 1,
          body: [
            'A long lie-in feels like a gift, and on Monday it feels like jet lag. It is much the same thing: your clock has flown two hours west.',
            'So give yourself a different present. Get up at your time, make something good for breakfast, and take it back to the sofa in your dressing gown. Nobody said that you had to be up <em>and</em> useful.',
          ],
        }),
      ],
    },
    {
      title: 'Visitors on the landing',
      highlights: ['A desk for tomorrow’s list', 'What to say to a thought at night', 'Ten bells for a tired body'],
      segments: [
        createSegmentFromShort('Put tomorrow on paper', {
          short: 'put-tomorrow-on-paper',
          intro:
            'Do this at a table, a good while before bed. In one study, people who wrote down what they still had to do fell asleep sooner than those who wrote about what they had done.',
        }),
        createTextSegment('Thoughts keep odd hours', {
          icon: 'reflection',
          minutes: 3,
          intro: 'At night a thought has no competition. That makes it loud. It doesn’t make it true.',
          body: [
            'When one turns up, you needn’t throw it out or argue with it. Try saying what it is:',
            {
              points: [
                '“That’s the one about money.”',
                '“That’s planning. It’s on the paper.”',
                '“That’s ‘I’ll be useless tomorrow’. I know you.”',
              ],
            },
            'Then go back to something dull and friendly. Walk through a house that you used to know, room by room. What stood on the shelf behind the door?',
          ],
        }),
        createSegmentFromShort('Head to toe, lights off', {
          short: 'head-to-toe-lights-off',
          intro: 'For bed, or for a practice run on the carpet.',
        }),
      ],
    },
    {
      title: 'A bad night is only a night',
      highlights: ['A plan for the morning after', 'When to ask for more help', 'How are your nights now?'],
      segments: [
        createTextSegment('The morning after', {
          icon: 'mindfulness',
          minutes: 3,
          intro:
            'There will be another bad night. Good sleepers have them too. They just don’t hold a meeting about it.',
          body: [
            'Here is a plan to keep for that day:',
            {
              steps: [
                'Get up at your time, and get some daylight.',
                'Do the day, but the short version. What can wait?',
                'Move a little. A walk counts.',
                'Go to bed when you are sleepy, and no earlier to make up for it.',
              ],
            },
            'That’s all. Your body will do the catching up, mostly by sleeping more deeply.',
          ],
        }),
        createTextSegment('When to ask for more help', {
          icon: 'chat-square',
          minutes: 2,
          body: [
            'Please talk to your doctor if you have slept badly on three or more nights a week for three months, or sooner if it wears you down. Ask about CBT for insomnia: it’s the whole version of what you have tried here.',
            'Go as well if somebody notices that you stop breathing in your sleep, if your legs won’t keep still in the evening, or if you nod off by day without wanting to.',
            'And if it’s sadness or fear that keeps you awake, you don’t have to mend your sleep first. <a href="/talk">Somebody can listen to both</a>.',
          ],
        }),
        createSegmentFromShort('A lullaby for grown-ups', {
          short: 'a-lullaby-for-grown-ups',
          intro: 'You have done the homework. This is only nice.',
        }),
        createQuestionnaireSegment('How are your nights now?'),
      ],
    },
  ],
});
