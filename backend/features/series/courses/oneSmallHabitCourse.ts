import { createCourse, createSegmentFromShort, createTextSegment, createImageSegment } from './course';

export const oneSmallHabitCourse = createCourse({
  slug: 'one-small-habit',
  title: 'One small habit',
  subtitle: 'Small enough for your worst day. Choose it, tie it to something you do anyway, and give it five tries.',
  description:
    'On the first of January we plan for the person we would like to be. Then the third of January comes, and it’s raining, and there is only us. This course plans for the third of January. You will choose one thing that takes less than two minutes, and do it on five days. That won’t change your life by Friday. It will show you how you change things, and you can use that again.',
  benefits: [
    'A habit that needs hardly any willpower',
    'A way to begin again that doesn’t start with telling yourself off',
    'A recipe that you can use for the next habit too',
  ],
  categoryId: 'category-grow',
  days: [
    {
      title: 'Make it tiny',
      highlights: ['What do you want more of?', 'Shrink it until it’s nearly silly', 'First try, today'],
      segments: [
        createTextSegment('What do you want more of?', {
          icon: 'thinking',
          minutes: 3,
          intro: 'Not what you should do. What would you like more of: air, friends, sleep, music, vegetables?',
          body: [
            'Pick one, and think of something that gives you a bit of it. Now shrink it:',
            {
              points: [
                '“Go running” becomes “put on my running shoes”.',
                '“Read more” becomes “read one page”.',
                '“Keep in touch” becomes “send one line to one person”.',
                '“Eat better” becomes “put an apple on my desk”.',
              ],
            },
            'Go on until you could do it with a cold, on a Monday, after bad news. If it sounds a little silly, it’s the right size.',
          ],
        }),
        createSegmentFromShort('Settle on one', {
          short: 'what-would-make-today-good',
          intro: 'Here are two minutes of music to choose by. You can swap it later, so it needn’t be the best.',
        }),
        createTextSegment('First try', {
          icon: 'smile',
          minutes: 2,
          intro: 'Do it now. Yes, this minute. Put down your phone, do your tiny thing, and come back.',
          body: [
            'Done? Then say “good” to yourself, or make a fist like a tennis player. It feels daft, and it has a point: we tend to repeat what felt nice at the time.',
          ],
        }),
      ],
    },
    {
      title: 'Tie it on',
      highlights: ['Something that you do anyway', 'The recipe', 'Second try'],
      segments: [
        createTextSegment('Find your hook', {
          icon: 'pencil',
          minutes: 2,
          intro: 'New habits get lost. Old ones hardly ever miss a day. So tie the new one to an old one.',
          body: [
            'What do you do every day, without a reminder, in the same place? Brush your teeth, feed the cat, sit down on the train, lock the front door.',
            'Choose one that comes <em>right before</em> the moment you want. A good hook has an end that you can hear or feel: the kettle clicks, the door shuts.',
          ],
        }),
        createImageSegment('The recipe', 'habit-recipe.webp'),
        createTextSegment('Write yours', {
          icon: 'journal',
          minutes: 2,
          intro:
            'The recipe in the picture has three ingredients: something you do anyway, something tiny, and something nice.',
          body: [
            { quote: 'After I …, I will …, and then I’ll smile.' },
            'For example: “After I switch on the kettle, I will stretch twice, and then I’ll smile.”',
            'Write yours down and put it beside the hook. Then do it once, even if the moment for today has passed. Call it a rehearsal.',
          ],
        }),
      ],
    },
    {
      title: 'Clear the path',
      highlights: ['Move one thing closer', 'Move another one away', 'Third try'],
      segments: [
        createTextSegment('Move one thing', {
          icon: 'eye',
          minutes: 3,
          intro: 'We like to think that we decide. Quite often the furniture does.',
          body: [
            'Go to the place where your habit happens. What is in the way? What would have to lie there already?',
            {
              points: [
                'The book goes on the pillow.',
                'The running shoes go on the doormat.',
                'The guitar comes out of its case.',
              ],
            },
            'Now look for what tempts you away, and put it twenty seconds further off. You may still have it. You’ll just have to want it.',
          ],
        }),
        createSegmentFromShort('One glass of water', {
          short: 'one-glass-of-water',
          intro: 'While you are up, here is a tiny habit to borrow. It takes less than a minute.',
        }),
        createTextSegment('Third try', {
          icon: 'timer',
          minutes: 1,
          intro: 'Today, wait for your hook, and do it then.',
          body: [
            'Did you think of it by yourself? That is the habit beginning. Did you forget? Then the hook is too quiet. Pick a louder one.',
          ],
        }),
      ],
    },
    {
      title: 'The day it doesn’t happen',
      highlights: ['Missing once is nothing', 'A kinder speech afterwards', 'Fourth try, or not'],
      segments: [
        createTextSegment('Missing once is nothing', {
          icon: 'reflection',
          minutes: 2,
          intro: 'You will miss a day. It may even be today.',
          body: [
            'When researchers followed people who were building a habit, a missed day made hardly any difference. What ends many a habit is the speech we make afterwards: typical, you never stick at anything.',
            'So plan for it now: “If I miss a day, I’ll do the very smallest version on the next.” One breath. One line. Touch the shoes.',
            'And there are weeks when getting through the day is the habit. Then this can wait, and nothing is lost.',
          ],
        }),
        createSegmentFromShort('A kinder voice', {
          short: 'a-kinder-voice',
          intro: 'For the speech afterwards. Let somebody nicer make it.',
        }),
        createTextSegment('Fourth try, or not', {
          icon: 'mindfulness',
          minutes: 1,
          intro: 'Do your tiny thing today, after its hook.',
          body: [
            'If you can’t, notice what you say to yourself, and say the other thing. Either of them counts as today’s exercise.',
          ],
        }),
      ],
    },
    {
      title: 'Let it grow, or let it be',
      highlights: ['What five days have shown you', 'Three ways to go on', 'Something to celebrate'],
      segments: [
        createTextSegment('What have you found out?', {
          icon: 'journal',
          minutes: 3,
          intro:
            'Five tries aren’t a habit yet. That often takes two months, and sometimes much longer. But you know more than on the first day.',
          body: [
            {
              points: [
                'When did it go by itself?',
                'What got in the way?',
                'Did you ever do more than the tiny thing, just because you had begun?',
              ],
            },
            'The last one is how habits grow. You don’t have to pull at them.',
          ],
        }),
        createTextSegment('Three ways to go on', {
          icon: 'trophy',
          minutes: 2,
          body: [
            {
              points: [
                '<strong>Keep it tiny.</strong> Two stretches a day are seven hundred a year.',
                '<strong>Let it grow.</strong> On good days do more. On bad ones go back to tiny, and don’t call it a step back.',
                '<strong>Let it go.</strong> It wasn’t for you? Good to know. Take the recipe, and try something else.',
              ],
            },
            'Tell one person which you have chosen.',
          ],
        }),
        createSegmentFromShort('Three good things', {
          short: 'three-good-things',
          intro: 'You have finished something. Let that be the first.',
        }),
      ],
    },
  ],
});
