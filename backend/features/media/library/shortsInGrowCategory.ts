import { createShorts } from './createShorts';

export const shortsInGrowCategory = createShorts('category-grow', [
  {
    slug: 'three-good-things',
    title: 'Three good things',
    summary: 'They may be as small as a green light or a good sandwich. Three chords, and a thing for each.',
    seconds: 192,
    media: 'pad-day.mp3',
    transcript: [
      'Three warm chords follow one another and come round again, for three minutes.',
      'In the first minute, look for something that went well today. In the second, find another, and in the third, one more. Small ones are welcome.',
      'Stay with each for a moment. Where were you? Who was there? What did you have to do with it? If nothing comes, that is how some days are. You could borrow one from yesterday.',
    ],
  },
  {
    slug: 'someone-you-are-glad-of',
    title: 'Someone you are glad of',
    summary: 'Two cups on a table, and a minute to think of the person who belongs to the other one.',
    seconds: 69,
    media: 'someone-you-are-glad-of.mp4',
    transcript: [
      'Two cups stand on a table in the afternoon light. A music box plays, and the words appear above them.',
      'Think of someone you are glad of. It needn’t be the first who comes to mind. Where do you see them? What are they doing? What do they do that nobody else does? What would you thank them for?',
      'That is half a message already. You could send it today.',
    ],
  },
  {
    slug: 'a-kinder-voice',
    title: 'A kinder voice',
    summary:
      'Most of us talk to ourselves in a tone that we would never use with a friend. Try the other one for five minutes.',
    seconds: 288,
    media: 'pad-day.mp3',
    transcript: [
      'Three warm chords, slow and quiet, come round again and again.',
      'Think of something that you have been hard on yourself about. Nothing enormous: a mistake, a sharp word, a thing left undone.',
      'Now imagine that a good friend had told you the same about themselves. What would you say, and how would your voice sound? Say it to yourself in just that way, with your own name in front.',
      'It may feel silly. Many people find that it does, and that it becomes easier.',
    ],
  },
  {
    slug: 'learn-one-bird',
    title: 'Learn one bird',
    summary: 'Three birds share a garden at dawn. Pick out one of them and listen until you would know it anywhere.',
    seconds: 168,
    media: 'birds.mp3',
    transcript: [
      'Early morning in a garden. One bird whistles low, unhurried phrases. A second answers from further off, higher and quicker. Now and then a third adds two short notes, the second lower than the first.',
      'Choose one and let the others be background. When does it start? Does it ever say the same thing twice? What might it be telling the neighbours?',
      'Next time you are outdoors, stop for a moment and find one bird there, too.',
    ],
  },
  {
    slug: 'what-would-make-today-good',
    title: 'What would make today good?',
    summary: 'One question for the first cup of the day, before anybody else asks you something.',
    seconds: 120,
    media: 'morning.mp3',
    transcript: [
      'Plucked notes, bright and unhurried, over soft chords.',
      'Look out of the window, if there is one. What would make today good? Perhaps not the whole day, just one part of it: lunch away from your desk, a call to your sister, the shelf that has waited since spring.',
      'Choose the smallest answer that still pleases you, and decide when it will happen.',
    ],
  },
]);
