/*
 * Defines a two-evening course that asks the same kind of thing at both ends: a questionnaire
 * opens the first evening, and another closes the second. The questions sit on the course itself,
 * while the two questionnaire segments pass nothing but a title. Between them the path goes from
 * watching to doing, first with a look at yesterday’s habits and the lamps, then with a plan for
 * an hour of one’s own. Everything is put together in one createCourse call at load time, and the
 * result is the module’s only export.
 */
import {
  createQuestionnaireSegment,
  createCourse,
  createSegmentFromShort,
  createTextSegment,
  createImageSegment,
} from './course';

/**
 * Each question has a text and two ends, with the low end first: “Never” before “Always”, “Not at
 * all” before “Very well”. Keep that order in new ones, or a high answer would mean the opposite
 * from one question to the next. The lamp text says that the picture shows four steps, and its
 * list has four: 60, 30 and 15 minutes before bed, then bed. Change the list and the image
 * together. On the second evening “do the third part first” counts on “For you” being the third
 * step, and the segment’s title names the parts in the same order.
 */
export const theHourBeforeBedCourse = createCourse({
  slug: 'the-hour-before-bed',
  title: 'The hour before bed',
  subtitle: 'Two evenings to find out what really winds you down, and what only looks as if it did.',
  description:
    'An aeroplane doesn’t stop in the air and drop onto the runway. It takes half an hour to come down, and nobody calls that a waste of time. This course is about your own way down. The first evening is for watching what you do already, the second for building an hour that you would like to come home to.',
  benefits: [
    'A slow end to the day can make it easier to fall asleep',
    'You find out which of your habits are rest, and which are only habits',
    'An hour that belongs to you, even if it’s sometimes a quarter of one',
  ],
  categoryId: 'category-sleep',
  questions: [
    { text: 'My evenings have an end, and not just a moment when I give up.', ends: ['Never', 'Always'] },
    { text: 'I know what helps me to wind down.', ends: ['Not at all', 'Very well'] },
    { text: 'I go to bed at about the time I meant to.', ends: ['Never', 'Always'] },
  ],
  days: [
    {
      title: 'What winds you down?',
      highlights: [
        'An experiment with your own evening',
        'Lamps off, one after the other',
        'A sunset to practise with',
      ],
      segments: [
        createQuestionnaireSegment('Before you start'),
        createTextSegment('Rest, or only a habit?', {
          icon: 'reflection',
          minutes: 4,
          intro: 'Some things look like rest because we do them sitting down.',
          body: [
            'Think of yesterday evening. What did you do in the last hour before bed? Ask of each thing how you felt <em>afterwards</em>:',
            {
              points: [
                'Looser, or tighter?',
                'Sleepier, or more awake?',
                'Was it enough, or did you want just one more?',
              ],
            },
            'There are no wrong answers. A crossword may wind you down and wind up your sister. Keep what made you looser, and be curious about “just one more”. Tiredness rarely says that.',
          ],
        }),
        createImageSegment('Lights down, step by step', 'lights-down.webp'),
        createTextSegment('Do it with your own lamps', {
          icon: 'timer',
          minutes: 2,
          intro:
            'The picture showed one evening in four steps. Bright light tells your body that it’s still afternoon, so take it away a little at a time.',
          body: [
            {
              steps: [
                'An hour before bed: the ceiling light goes off, the lamps go on.',
                'Half an hour before: one lamp is enough.',
                'A quarter of an hour before: the screen goes off, and charges in another room if it can.',
                'Bed: dark, cool, and nobody’s business but yours.',
              ],
            },
          ],
        }),
        createSegmentFromShort('Watch the evening come in', {
          short: 'watch-the-evening-come-in',
          intro: 'The sky has been doing this for a while. A minute is enough to see how it’s done.',
        }),
      ],
    },
    {
      title: 'Build your hour',
      highlights: ['Three parts that make an hour', 'A version for busy days', 'What has changed?'],
      segments: [
        createTextSegment('For tomorrow, for your body, for you', {
          icon: 'pencil',
          minutes: 5,
          intro: 'Take a pen. This hour has to suit you, and not a magazine.',
          body: [
            {
              steps: [
                '<strong>For tomorrow.</strong> What would your morning self thank you for? A packed bag, a clear table, a list.',
                '<strong>For your body.</strong> Something warm or slow: a shower, a stretch, a cup of something without caffeine.',
                '<strong>For you.</strong> Something that you would miss if it were gone: a chapter, a record, a chat on the stairs.',
              ],
            },
            'Write down one of each. Now write the small version: what would it be if there were only ten minutes? That is the one that will get you through November.',
            'If children, shifts or somebody you look after decide when your evening ends, do the third part first. It’s the one that tends to get lost.',
          ],
        }),
        createSegmentFromShort('Head to toe', {
          short: 'head-to-toe-lights-off',
          intro:
            'Switch off the day room by room, beginning at the forehead. You could make this the last few minutes of your hour.',
        }),
        createQuestionnaireSegment('What has changed?'),
      ],
    },
  ],
});
