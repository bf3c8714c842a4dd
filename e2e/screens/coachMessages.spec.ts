import { watchScreens } from './watchScreens';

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

watchScreens({
  'Rain on leaves': async ({ page, world, openSignedIn }) => {
    await world.change({ coachWordPause: 0, nextCoachReplies: [[reply]] });
    await openSignedIn();
    await page.goto('/coach');
  },
  'Which one would you try?': async ({ page, world, openSignedIn }) => {
    const cards = [{ short: 'let-the-day-go' }, { category: 'sleep' }];
    await world.change({ coachWordPause: 0, nextCoachReplies: [[...cards, 'Which one would you try?']] });
    await openSignedIn();
    await page.goto('/coach');
  },
});
