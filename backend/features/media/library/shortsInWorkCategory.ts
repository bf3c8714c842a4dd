import { createShorts } from './createShorts';

export const shortsInWorkCategory = createShorts('category-work', [
  {
    slug: 'between-two-meetings',
    title: 'Between two meetings',
    summary: 'Eight slow squares of breath, so that you walk into the next room without the last one.',
    seconds: 128,
    media: 'box.mp3',
    transcript: [
      'One note each second. Four climb, the top one repeats four times, four come down, and a low one repeats four times.',
      'Breathe in while the notes climb. Stay there while the top one repeats. Breathe out on the way down, and wait with the low one. That is one side after another of a square, eight times round.',
      'If holding your breath feels unpleasant, leave out the holding and just breathe gently until the notes move on.',
    ],
  },
  {
    slug: 'one-thing-for-twenty-minutes',
    title: 'One thing for twenty minutes',
    summary: 'A light, even pattern to work along to. Choose one task, close the rest, and stop when the music does.',
    seconds: 1200,
    media: 'focus.mp3',
    transcript: [
      'Soft wooden notes in a steady pattern over long, low chords. Nothing sudden happens, and nobody sings.',
      'Before you begin, say in one sentence what you will have done by the end. Put your phone face down.',
      'When your mind goes off to something else, jot that down in a word and come back. When the music ends, stand up, even if you could go on.',
    ],
  },
  {
    slug: 'before-you-press-send',
    title: 'Before you press send',
    summary: 'You know which message. Give it one more minute and a kinder pair of eyes. No sound.',
    seconds: 73,
    media: 'before-you-press-send.mp4',
    transcript: [
      'A paper aeroplane hangs in a blue sky while words appear below it. There is no sound.',
      'Take your hands off the keyboard. One breath, all the way out. Read it again, as the person who will receive it.',
      'What would you like them to do? Do they learn it in the first two lines? Is there a sentence you would not say aloud? Take it out.',
      'Now send it. Or let it wait until tomorrow. The aeroplane flies off.',
    ],
  },
  {
    slug: 'rest-your-eyes',
    title: 'Rest your eyes',
    summary:
      'They have been reading at arm’s length all morning. Send them to the horizon, and a bell will call them back.',
    seconds: 86,
    media: 'rest-your-eyes.mp4',
    transcript: [
      'Green hills, one behind the other, and a little wind. The words tell you where to look, and a bell tells you when to come back.',
      'Find a window, or the far end of the room. Choose the thing that is furthest away, and look at it until you hear the bell. That takes about twenty seconds.',
      'Now look at your own hand. And far away again, until the next bell. Blink slowly, a few times. Welcome back.',
    ],
  },
  {
    slug: 'home-time',
    title: 'Home time',
    summary: 'School had a bell at the end of the day. Here is one for you, with five small steps out of the door.',
    seconds: 120,
    media: 'two-bells.mp3',
    picture: null,
    transcript: [
      'Two bells, a high one and a lower one, five times over. Each pair is one step, and there is time to do it before the next.',
      'First: name one thing that you finished today, however small. Second: name one that can wait. Third: write down where you will begin tomorrow. Fourth: close every window on your screen. Fifth: stand up and push in your chair.',
      'That was the working day. Say goodnight to somebody on your way out, or to the plant.',
    ],
  },
]);
