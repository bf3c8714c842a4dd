import {
  createQuestionnaireSegment,
  createCourse,
  createSegmentFromShort,
  createTextSegment,
  createImageSegment,
} from './course';

export const meditationForFidgetsCourse = createCourse({
  slug: 'meditation-for-fidgets',
  title: 'Meditation for fidgets',
  subtitle: 'Five days, beginning with ten seconds. You may scratch your nose, and you may think about lunch.',
  description:
    'You have tried it, and your mind went off to the supermarket. Then you were meditating: noticing where it has gone is most of it. This course is for people who can’t sit still. You will practise with a bell, with your hands, with your eyes and on your feet. Sit on a chair, a bed or the stairs, keep your eyes open if you prefer, and stop whenever you like.',
  benefits: [
    'Practice in noticing where your attention is, and in bringing it back',
    'Many people feel a little calmer, some at once and some after a few weeks',
    'Exercises that nobody will see you doing',
  ],
  categoryId: 'category-meditate',
  questions: [
    { text: 'I can do nothing for a minute without reaching for something.', ends: ['Never', 'Always'] },
    { text: 'When my mind has wandered off, I notice it.', ends: ['Rarely', 'Often'] },
    { text: 'When I lose the thread, I’m friendly to myself.', ends: ['Not at all', 'Very'] },
  ],
  days: [
    {
      title: 'Ten seconds',
      highlights: ['One bell', 'You weren’t doing it wrong', 'What to do if it’s unpleasant'],
      segments: [
        createQuestionnaireSegment('Before you start'),
        createSegmentFromShort('One bell', {
          short: 'one-bell',
          intro: 'Press play, and listen until you can’t hear it any more. That’s all for now.',
        }),
        createTextSegment('You weren’t doing it wrong', {
          icon: 'smile',
          minutes: 2,
          intro: 'Did you think of something else, in ten seconds? Congratulations. You have a mind, and it works.',
          body: [
            'Nobody can empty their head. Minds make thoughts as clouds make weather.',
            'Meditation has two parts. You pay attention to one thing. Then you notice that you aren’t any more, and you come back. Coming back is the exercise. So the more you wander off, the more often you get to practise.',
          ],
        }),
        createTextSegment('Before we go on', {
          icon: 'chat-square',
          minutes: 1,
          intro:
            'For most people this is pleasant, or dull, or both. Sometimes being quiet brings up something that hurts, above all after bad experiences.',
          body: [
            'If that happens, open your eyes, look around, press your feet into the floor, and stop. You haven’t failed at anything. Walking or listening to music may suit you better. And if it keeps coming back, <a href="/talk">tell somebody who can help with it</a>.',
          ],
        }),
      ],
    },
    {
      title: 'With your hands',
      highlights: ['Five breaths on one hand', 'Half a minute with a cup', 'A job for restless muscles'],
      segments: [
        createTextSegment('Five breaths on one hand', {
          icon: 'mindfulness',
          minutes: 3,
          intro: 'Fidgeting is allowed today. It’s the method.',
          body: [
            {
              steps: [
                'Hold up one hand, with your fingers spread.',
                'With the other forefinger, trace the outside of your thumb upwards, and breathe in.',
                'Go over the top and down the inside, and breathe out.',
                'On to the next finger, until you reach the end of the little one.',
              ],
            },
            'Lost your way? Begin again at the thumb. You can do this under a table, and nobody will know.',
          ],
        }),
        createTextSegment('Half a minute with a cup', {
          icon: 'eye',
          minutes: 2,
          intro: 'Next time you hold a warm cup, stay with it for half a minute.',
          body: [
            'Where is it hottest? What does the handle feel like from inside? What can you smell before you drink?',
            'Then drink it as usual, with your phone in the other hand if you must.',
          ],
        }),
        createSegmentFromShort('Unclench', {
          short: 'unclench',
          intro: 'And here is something for all the other muscles that would rather be busy.',
        }),
      ],
    },
    {
      title: 'With your eyes',
      highlights: ['A picture instead of a cushion', 'Crack, shadow, cable', 'Five things you can see'],
      segments: [
        createImageSegment('Look until you find something new', 'down-by-the-brook.webp'),
        createTextSegment('Crack, shadow, cable', {
          icon: 'eye',
          minutes: 2,
          intro: 'Most of us look at a thing for a second or two. Then we know what it is, and stop seeing it.',
          body: [
            'Try it with the room that you are in. Find something that you have never noticed: a crack, a shadow, the way a cable hangs.',
            'Don’t decide whether it’s nice. Just name it: “Crack. Shadow. Cable.” When you catch yourself planning to paint the wall, say “planning”, and look for the next thing.',
            'If you don’t see well, do the same with your ears or your fingertips.',
          ],
        }),
        createSegmentFromShort('Five things you can see', {
          short: 'five-things-you-can-see',
          intro: 'The same game with all your senses. Learn it by heart, for moments when your head is too full.',
        }),
      ],
    },
    {
      title: 'On your feet',
      highlights: ['Left, right, lunch', 'Ten minutes outside', 'What queues are for'],
      segments: [
        createTextSegment('Left, right, lunch', {
          icon: 'timer',
          minutes: 2,
          intro: 'People have meditated while walking for a very long time. It must have been a fidget who began.',
          body: [
            'Walk at your normal pace. In your head, say “left” and “right” as your feet come down. After a while you will hear “left, right, lunch”. That’s the moment. Smile, and go back to your feet.',
            'Practise on short ways first: to the printer, to the bin, to the bathroom. If you go on wheels, take the push of your hands, or the sounds as you pass them.',
          ],
        }),
        createSegmentFromShort('A walk around the block', {
          short: 'a-walk-around-the-block',
          intro: 'Ten minutes, if you have them. If you have three, turn round sooner.',
        }),
        createTextSegment('What queues are for', {
          icon: 'thinking',
          minutes: 1,
          intro: 'Next time you wait at a till or a bus stop, leave your phone where it is.',
          body: [
            'Feel both your feet. Take three breaths, and count them. Then it’s your turn, and you have meditated in the rain with a bag of potatoes.',
          ],
        }),
      ],
    },
    {
      title: 'Sitting down, after all',
      highlights: ['Ten bells', 'How far did you get?', 'What suits you?'],
      segments: [
        createSegmentFromShort('Ten bells', {
          short: 'ten-bells',
          intro: 'On the first day there was one. Here are ten. You may move, scratch and yawn.',
        }),
        createTextSegment('How far did you get?', {
          icon: 'trophy',
          minutes: 1,
          intro: 'To three? To seven? To fourteen, although there were only ten?',
          body: [
            'It doesn’t matter, and that is the nice thing about it. You can’t be good at this. You can only do it again.',
          ],
        }),
        createTextSegment('What suits you?', {
          icon: 'journal',
          minutes: 2,
          intro: 'You have tried a bell, your hands, your eyes, your feet and a chair.',
          body: [
            'Which of them did you forget to find annoying? Do that one again tomorrow. A minute a day will take you further than an hour at Easter.',
            'Tie it to something: the first cup, the train, the moment before you open your mail. And if you leave it for three weeks, you know how to come back. That’s what you have been practising.',
          ],
        }),
        createQuestionnaireSegment('What has changed?'),
      ],
    },
  ],
});
