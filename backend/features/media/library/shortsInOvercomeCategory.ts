import { createShorts } from './createShorts';

export const shortsInOvercomeCategory = createShorts('category-overcome', [
  {
    slug: 'five-things-you-can-see',
    title: 'Five things you can see',
    summary: 'When your thoughts are racing, let your senses take over. Count down from five, wherever you are.',
    seconds: 73,
    media: 'five-things-you-can-see.mp4',
    transcript: [
      'A windowsill with a plant, a cup, a pear, some books and a flower. A soft bell marks each step, and circles show how many are left.',
      'Wherever you are, look around slowly. Find five things you can see. Four things you can touch. Three things you can hear. Two things you can smell. One thing you can taste.',
      'Say them out loud if you can. And if you run out of smells, look for another colour. You are here, and it is now.',
    ],
  },
  {
    slug: 'when-worry-is-loud',
    title: 'When worry is loud',
    summary: 'Breathe in, take one more sip of air, and let it all out in a long sigh. Three minutes of that.',
    seconds: 180,
    media: 'sigh.mp3',
    transcript: [
      'Three notes climb, a fourth goes higher still, and then a long line of notes comes down. A low one marks the rest.',
      'Breathe in through your nose with the first three. With the fourth, take a second, smaller sip of air on top. Then sigh it all out through your mouth, slowly, until you hear the low note.',
      'The worry may still be there at the end. Often it has less to say. If it keeps coming back and gets in the way of your days, you don’t have to face it on your own: Talk and Help are there for that.',
    ],
  },
  {
    slug: 'hand-on-heart',
    title: 'Hand on heart',
    summary: 'For sad days, which need company more than advice. A slow, quiet beat and the warmth of your own hand.',
    seconds: 180,
    media: 'heartbeat.mp3',
    transcript: [
      'A soft heartbeat, one each second, while a warm chord swells and sinks.',
      'Lay a hand on your chest, or wherever it feels good. Feel its weight and its warmth. You could say to yourself: this is hard, and I am here.',
      'Crying is fine. So is not crying. When the sound ends, think of one person who would want to know how you are. If today feels like too much to bear, please don’t wait: open Help and talk to somebody now.',
    ],
  },
  {
    slug: 'hum-it-out',
    title: 'Hum it out',
    summary:
      'A hum makes your breath out longer without any counting. Ask the bees. Best done where nobody is on the phone.',
    seconds: 180,
    media: 'hum.mp3',
    transcript: [
      'Four notes climb. Then comes a low hum that lasts as long as a slow breath out.',
      'Breathe in with the notes. Close your lips and hum along, at any pitch you like. Feel it buzz in your lips, your nose and your chest.',
      'If you run out of air before the hum does, stop and wait for the next one.',
    ],
  },
  {
    slug: 'the-ten-minutes-before',
    title: 'For the ten minutes before something you would rather not do',
    summary: 'The talk, the dentist, the difficult call. You can be nervous and ready at the same time.',
    seconds: 600,
    media: 'breath-4-6.mp3',
    transcript: [
      'One soft note each second: four going up, six coming down, for ten minutes.',
      'Breathe in with the rising notes and out with the falling ones. A fast heart and warm hands are your body getting ready. You can thank it for the effort.',
      'After a few minutes, go through the first half-minute of what is coming. Where will you stand or sit? What is your first sentence? That is all you need to know for now.',
      'And then: what will you do as soon as it is over? Make it something nice.',
    ],
  },
]);
