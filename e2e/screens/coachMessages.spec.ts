import { testScreens } from './testScreens';

const reply = `A **heavy week**. Here is what [often helps](/explore/sleep):

## Before bed, with *less light* than usual

1. Write down what is still open
2. Put the telephone in another room

- Tea, or warm milk

---

> The night doesn't need you to do anything.

| When | What |
| --- | --- |
| 22:00 | Rain on leaves |

Or \`4-7-8\`, if you count.`;

testScreens({
  'Rain on leaves': async ({ world, openSignedIn }) => {
    await world.change({ coachWordPause: 0, nextCoachReplies: [[reply]] });
    await openSignedIn('/coach');
  },
  'Which one would you try?': async ({ world, openSignedIn }) => {
    const { exploreCategories } = await world.change({});
    const title = 'Gutenachtgeschichtenvorleserinnenvereinigung';
    const cards = [{ short: 'let-the-day-go' }, { category: 'sleep' }, `1. ${title}\n`];
    await world.change({
      coachWordPause: 0,
      exploreCategories: exploreCategories.map((one) => (one.slug === 'sleep' ? { ...one, title } : one)),
      nextCoachReplies: [[...cards, '\nWhich one would you try?']],
    });
    await openSignedIn('/coach');
  },
});
