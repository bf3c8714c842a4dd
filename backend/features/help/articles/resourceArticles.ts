import { helplineHtmlByName } from './helplineHtmlByName';
import { createHelpArticles } from './createHelpArticles';

export const resourceArticles = [
  ...createHelpArticles('resources-mind', [
    {
      slug: 'lanternside',
      title: 'Lanternside',
      summary: 'Somebody who listens, at any hour.',
      picture: 'the-last-of-the-fire.webp',
      body: [
        `${helplineHtmlByName.lanternside}, day and night. Trained volunteers answer. You can call about anything, also about thoughts of suicide, and you needn’t give your name.`,
        'They won’t tell you what to do. They stay with you while you find out.',
        'If a life is in danger, call your local emergency number first.',
      ],
    },
    {
      slug: 'quiet-table',
      title: 'The Quiet Table',
      summary: 'Groups for people with anxiety or depression.',
      body: [
        'Up to ten people meet for an hour each week, in libraries and by video. Everybody there knows it from the inside, and one of them leads the group.',
        'You may come only to listen. Bring a friend the first time, if you like.',
        'A group goes well with treatment, but doesn’t replace it.',
      ],
    },
  ]),
  ...createHelpArticles('resources-family', [
    {
      slug: 'doveswick-house',
      title: 'Doveswick House',
      summary: 'For everybody who is hurt or controlled by somebody close.',
      body: [
        `${helplineHtmlByName.doveswick}, day and night. They find a safe place to sleep, help you plan, and know what the law can do. Everybody can call, also those who aren’t sure whether it’s “bad enough”.`,
        'Call from a phone that only you use. If somebody comes in, hang up. You can call again at any time.',
        'In danger, call your local emergency number.',
      ],
    },
  ]),
  ...createHelpArticles('resources-loss', [
    {
      slug: 'afterfell',
      title: 'Afterfell',
      summary: 'Company in grief, whether it’s new or old.',
      body: [
        `${helplineHtmlByName.afterfell}, from eight in the morning until ten at night. You can also be put in touch with somebody who has lost a child, a partner or a friend as you have, or somebody who died by suicide.`,
        'There are separate groups for children and teenagers.',
      ],
    },
  ]),
  ...createHelpArticles('resources-money', [
    {
      slug: 'pennywren',
      title: 'Pennywren',
      summary: 'Free advice on debts, rent and benefits.',
      body: [
        `${helplineHtmlByName.pennywren}, on weekdays from nine to five. An adviser goes through your letters with you, writes to those you owe, and tells you which help you can ask for.`,
        'If you could lose your home, say so first. Then they look at it the same day.',
      ],
    },
  ]),
];
