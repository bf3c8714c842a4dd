import { createShorts } from './createShorts';

export const shortsInBodyCategory = createShorts('category-body', [
  {
    slug: 'drop-your-shoulders',
    title: 'Drop your shoulders',
    summary:
      'They have probably crept up while you were reading this. A minute beside a willow shows them the way down. No sound.',
    seconds: 78,
    media: 'drop-your-shoulders.mp4',
    transcript: [
      'A willow hangs over a still lake. The words appear in front of it, and there is no sound.',
      'Sit or stand as you are. Only go as far as feels good. Lift your shoulders towards your ears. Hold them there. And let them drop. Once more: up. And drop.',
      'Roll them back, slowly, as if you were drawing circles. Let your head tip to the left, and breathe out. And to the right.',
      'Let your arms hang, heavy, like the branches.',
    ],
  },
  {
    slug: 'reach-up-come-down',
    title: 'Reach up, come down',
    summary: 'The notes go up and so do your arms. It takes two minutes and as much room as a doorway.',
    seconds: 128,
    media: 'reach.mp3',
    transcript: [
      'Six notes climb, two hang in the air, and six come down again. A low note at the bottom marks the pause. All this happens eight times.',
      'Stand with your feet apart, or sit tall. Breathe in and lift your arms with the notes. Stay up there for the two high ones, as if you were taking something off the top shelf. Breathe out and bring your arms down. Rest with the low note.',
      'Arms that don’t like to go up may stop at the shoulders.',
    ],
  },
  {
    slug: 'a-walk-around-the-block',
    title: 'A walk around the block',
    summary: 'Ten minutes at an easy pace, with a quiet tune to keep you company and your phone in your pocket.',
    seconds: 600,
    media: 'steps.mp3',
    transcript: [
      'Soft taps at the pace of an unhurried walk, a hundred to the minute, with a little tune on top. Keep it low enough to hear the traffic.',
      'Let your feet find the beat. For the first few minutes, notice how each foot comes down: heel, sole, toes. Then look up. Find a roof, a tree or a window that you have never really seen before.',
      'The way back may take longer than the music.',
    ],
  },
  {
    slug: 'unclench',
    title: 'Unclench',
    summary:
      'Tighten, then let go: hands, shoulders, face, belly, legs. Muscles often loosen more easily once they have been asked to work.',
    seconds: 240,
    media: 'unclench.mp3',
    picture: null,
    transcript: [
      'A trembling chord grows for five seconds, then gives way to notes that fall and fade. That happens fifteen times.',
      'While the chord grows, tighten one part of your body, about half as much as you could. When it gives way, let go all at once and enjoy the difference until the next chord.',
      'Go through them in this order, three times each: make fists, pull up your shoulders, screw up your face, draw in your belly, press your feet into the floor. Leave out whatever hurts.',
    ],
  },
  {
    slug: 'one-glass-of-water',
    title: 'One glass of water',
    summary: 'Fill a glass and drink it as if it were the only thing on your list. For one minute it is.',
    seconds: 54,
    media: 'brook.mp3',
    categoryId: null,
    transcript: [
      'A brook runs over stones.',
      'Fill a glass. Feel how cool it is in your hand. Take a sip and follow it all the way down before you take the next.',
      'When the glass is empty, you are done. That was a break, and a proper one.',
    ],
  },
]);
