import { createShorts } from './createShorts';

export const shortsInSleepCategory = createShorts('category-sleep', [
  {
    slug: 'let-the-day-go',
    title: 'Let the day go',
    summary:
      'Four notes climb as you breathe in, six wander down as you breathe out. Lie back and let them set the pace.',
    seconds: 300,
    media: 'breath-4-6.mp3',
    transcript: [
      'Soft notes, one each second: four going up, six coming down. Under them is the sound of a slow breath.',
      'Lie down and make yourself comfortable. Breathe in through your nose while the notes climb, and out while they come down. If six is too long today, breathe at your own pace and join in again whenever you like.',
      'Thoughts about the day will turn up. You can greet them and go back to the next note. There is no need to finish them tonight.',
    ],
  },
  {
    slug: 'head-to-toe-lights-off',
    title: 'Head to toe, lights off',
    summary:
      'Ten bells lead your attention down through the body, like somebody switching off the lights room by room.',
    seconds: 240,
    media: 'bowl.mp3',
    transcript: [
      'A singing bowl sounds ten times. Each note takes almost half a minute to fade.',
      'With each new bell, let your attention move on and leave the last place in peace: forehead, jaw, shoulders, arms and hands, chest, belly, hips, legs, feet. With the tenth bell feel the whole of you, lying on the mattress.',
      'You don’t have to relax anything. Noticing that your jaw is tight is already the exercise.',
    ],
  },
  {
    slug: 'awake-at-three',
    title: 'Awake at three',
    summary:
      'For the hour when the house is asleep and you are not. Two slow chords to rest beside, and nothing to solve.',
    seconds: 600,
    media: 'pad-night.mp3',
    transcript: [
      'Two low, warm chords take turns, about as slowly as waves on a lake.',
      'Turn the clock away. You are not trying to sleep now, only to rest, and resting counts. Let your face go soft and feel where the bed carries you.',
      'Still wide awake at the end? Get up for a while, keep the light low, do something dull and pleasant, and go back to bed when you feel sleepy. If many of your nights are like this, it is worth talking to your GP.',
    ],
  },
  {
    slug: 'put-tomorrow-on-paper',
    title: 'Put tomorrow on paper',
    summary:
      'A minute with a pen, so that tomorrow’s list can spend the night on your desk and not in your head. No sound.',
    seconds: 72,
    media: 'put-tomorrow-on-paper.mp4',
    transcript: [
      'A desk at night with a lamp, a notebook and a cup. The words appear one after the other, and there is no sound.',
      'Take a pen and something to write on. What is waiting for you tomorrow? Write it down. A word for each is enough.',
      'Beside the biggest one, write its first small step. It is all on the page now. The page will remember. You don’t have to.',
      'Put down the pen, and turn off the light.',
    ],
  },
  {
    slug: 'a-lullaby-for-grown-ups',
    title: 'A lullaby for grown-ups',
    summary: 'An old-fashioned music box plays the same small tune over and over. Nobody is ever too old for that.',
    seconds: 360,
    media: 'lullaby.mp3',
    hasProtectedUrl: false,
    transcript: [
      'A music box plays a short tune, slowly, with a low note under each line. After half a minute it begins again.',
      'There is nothing to follow. Once you know the tune, you can hum along inside your head until you lose your place.',
    ],
  },
]);
