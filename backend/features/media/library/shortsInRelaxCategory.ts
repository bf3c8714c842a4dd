import { createShorts } from './createShorts';

export const shortsInRelaxCategory = createShorts('category-relax', [
  {
    slug: 'six-breaths-a-minute',
    title: 'Six breaths a minute',
    summary: 'Five seconds in and five seconds out. An easy, even rhythm that many people find calming.',
    seconds: 300,
    media: 'breath-5-5.mp3',
    transcript: [
      'One soft note each second. Five rise, and five fall.',
      'Breathe in while they rise and out while they fall. Let the air go down into your belly, and keep it light: there is no need for a deep breath, only for a slow one.',
      'If you feel dizzy or short of air, go back to your usual breathing and simply listen.',
    ],
  },
  {
    slug: 'wind-in-the-pines',
    title: 'Wind in the pines',
    summary: 'It comes from far off, passes through the tops of the trees, and moves on. You can stay where you are.',
    seconds: 600,
    media: 'pines.mp3',
    transcript: [
      'Wind in tall pines. It swells until the whole wood is rushing, then sinks to almost nothing.',
      'Follow one gust from its beginning to its end. Then wait for the next. Nobody can hurry it.',
    ],
  },
  {
    slug: 'down-by-the-brook',
    title: 'Down by the brook',
    summary: 'Shoes off, feet in the water. A brook chatters over its stones and doesn’t expect an answer.',
    seconds: 600,
    media: 'brook.mp3',
    transcript: [
      'A shallow brook runs over pebbles, with small bubbling notes, high and low.',
      'Sit back. If something is going round in your head, put it on the water like a leaf and watch it go. There may be another right behind it. The brook takes that one as well.',
    ],
  },
  {
    slug: 'watch-the-evening-come-in',
    title: 'Watch the evening come in',
    summary: 'A whole sunset over a lake in a little more than a minute, for people who had to miss today’s.',
    seconds: 70,
    media: 'watch-the-evening-come-in.mp4',
    transcript: [
      'A lake with a small sailing boat. Waves run up the shore, and later the crickets begin.',
      'There is nothing to do but watch. The sun goes down behind the hills, the sky turns from gold to pink to violet, and the stars come out, with a thin moon among them. Good evening.',
    ],
  },
  {
    slug: 'chimes-on-the-porch',
    title: 'Chimes on the porch',
    summary: 'A light breeze plays whatever comes into its head. No two tunes, and no wrong notes.',
    seconds: 600,
    media: 'chimes.mp3',
    transcript: [
      'Metal chimes hang in a breeze. A few notes come together, then there is a pause, then a few more.',
      'Listen for the gaps. Can you let one go by without waiting for the next note?',
    ],
  },
]);
