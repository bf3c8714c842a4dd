import { createShorts } from './createShorts';

export const shortsInMeditateCategory = createShorts('category-meditate', [
  {
    slug: 'one-bell',
    title: 'One bell',
    summary: 'The shortest exercise we have. One bell, ten seconds, and the quiet that comes after it.',
    seconds: 10,
    media: 'one-bell.mp3',
    transcript: [
      'A single bell rings once and fades.',
      'Listen until you can’t hear it any more. That moment, when you weren’t sure, was meditation.',
    ],
  },
  {
    slug: 'ten-bells',
    title: 'Ten bells',
    summary: 'Count the bells from one to ten. Losing count is part of it, and so is beginning again.',
    seconds: 240,
    media: 'bowl.mp3',
    transcript: [
      'A singing bowl sounds ten times, with long, fading notes between.',
      'Sit so that you are comfortable and awake. Count each bell in silence, and follow its sound for as long as you can.',
      'At some point you will find that you are planning dinner. Good: you noticed. Begin again at one. Hardly anybody gets to ten the first time.',
    ],
  },
  {
    slug: 'a-candle-to-sit-with',
    title: 'A candle to sit with',
    summary: 'A flame, a minute, no words and no sound. Prop up your phone, dim the lights and keep it company.',
    seconds: 60,
    media: 'a-candle-to-sit-with.mp4',
  },
  {
    slug: 'near-and-far',
    title: 'Near and far',
    summary: 'Rain on leaves, to practise listening with: first to the drop beside you, then to the whole wood.',
    seconds: 360,
    media: 'rain.mp3',
    transcript: [
      'Steady rain on leaves. Single drops fall close by, and behind them lies the soft rush of all the others.',
      'For a while, listen only to the near drops, one by one. Then open your ears to everything at once, as far as you can hear. Go back and forth between the two as you please.',
      'At the end, notice the sounds in your own room. They were there all along.',
    ],
  },
]);
