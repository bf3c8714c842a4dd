import { helplineHtmlByName } from './helplineHtmlByName';
import { createHelpArticles } from './createHelpArticles';

const family = createHelpArticles('help-family', [
  {
    slug: 'low-after-a-baby',
    title: 'Low after a baby',
    summary: 'It happens to mothers, fathers and partners.',
    body: [
      '<strong>Call your local emergency number if you think of harming yourself or the baby, or if you are confused, or see or hear things that others don’t.</strong> It can become serious within hours, and it can be treated.',
      'Many mothers cry easily in the first days. That usually passes within two weeks. If it doesn’t, or if it comes later in the year, it may be depression. Tell your midwife or doctor.',
      [
        'Frightening thoughts are common among new parents. Doctors know this, and you may say them out loud.',
        'Let somebody take the baby while you sleep. Sleep is treatment now.',
        'There are medicines that go with breastfeeding. Ask before you stop either.',
      ],
      'Needing help doesn’t make you a bad parent. It’s one of the things that good parents ask for.',
    ],
  },
  {
    slug: 'looking-after-somebody',
    title: 'Looking after somebody',
    summary: 'When you care for a parent, a partner or a child who is ill.',
    body: [
      'Many who do this never call themselves carers, and so they miss the help that there is.',
      [
        'Tell your own doctor that you look after somebody.',
        'Ask your local authority or health service what you both are entitled to.',
        'Find out at work about leave and flexible hours.',
        'Say yes when somebody offers help, and have a small task ready for them.',
        'Plan one hour a week that is only yours.',
      ],
      `Anger, boredom and wishing that it was over are common, and they don’t make you cruel. ${helplineHtmlByName.kinwick}, listens to carers.`,
      '<strong>If you are afraid that you might hurt the person, make sure that they are safe, leave the room and call somebody now.</strong>',
    ],
  },
  {
    slug: 'when-a-relationship-ends',
    title: 'When a relationship ends',
    summary: 'The first weeks, with children or without.',
    body: [
      'A separation can hurt like a death, also if you wanted it. Sleep, appetite and concentration often go first, and come back.',
      [
        'Put off what can’t be undone, such as giving up your home, until you have had advice.',
        'Tell two people what happened, so that you needn’t carry it alone.',
        'Tell children together if you can: that it isn’t their fault, and what stays the same.',
        'Don’t make them carry messages between you.',
      ],
      '<strong>If you are afraid of your partner, don’t tell them that you are leaving before you have talked to somebody who knows how to do it safely.</strong>',
      `${helplineHtmlByName.doveswick}, can help you with that.`,
    ],
  },
]);

const loss = createHelpArticles('help-loss', [
  {
    slug: 'first-days-after-a-death',
    title: 'The first days',
    summary: 'What has to be done, and what can wait.',
    body: [
      'You may cry, or feel nothing at all, or catch yourself laughing. All of that is grief, and none of it says how much you loved them.',
      'Only a few things are urgent: a doctor has to confirm the death, and it has to be registered. A funeral director knows how that is done where you live. Nearly everything else can wait for some weeks.',
      [
        'Let somebody make the calls for you.',
        'Drink, and eat something small, even without an appetite.',
        'Tell your manager only what you want your colleagues to know.',
        'Tell children the truth in plain words. “Asleep” or “gone away” can frighten them.',
      ],
      'If you feel that you want to follow the person who died, tell somebody today, and look under “Urgent help”.',
    ],
  },
  {
    slug: 'grief-that-stays',
    title: 'Grief that stays',
    summary: 'There is no date by which you should be over it.',
    picture: 'when-you-miss-someone.webp',
    body: [
      'Grief doesn’t come in stages that you can tick off. It comes and goes, and a song in a shop can bring it back after years. With time, most people find that life grows around it.',
      [
        'Talk about the person, and say their name.',
        'Plan the hard dates: where will you be, and with whom?',
        'You may have a good day. It takes nothing away from them.',
      ],
      'Talk to a doctor or a counsellor if, after many months, the pain is as strong as in the first weeks and you can’t get on with your days. They can help with that. The same goes at any time if you drink more, or don’t want to live.',
      `${helplineHtmlByName.afterfell}, is there for people who grieve, however long ago it was.`,
    ],
  },
]);

const money = createHelpArticles('help-money', [
  {
    slug: 'debts-i-cannot-face',
    title: 'Debts I can’t face',
    summary: 'Begin with the envelopes.',
    body: [
      'Money worries and bad nights feed each other. It gets easier once you know the figure, even a bad one.',
      [
        'Open the letters, with somebody beside you if you like. Sort them by date.',
        'Pay first for what you could lose: your home, heating, light and water.',
        'Call those you owe before they call you. Many agree to smaller payments.',
        'Don’t borrow to pay for what you borrowed, and be careful with firms that charge for advice on debt.',
      ],
      `${helplineHtmlByName.pennywren}, gives advice that costs nothing. If a court or your landlord has set a date, call today and mention it first.`,
      '<strong>If you think that others would be better off without you, that is the strain speaking. Tell somebody today, and look under “Urgent help”.</strong>',
    ],
  },
  {
    slug: 'losing-my-home',
    title: 'I could lose my home',
    summary: 'Rent or mortgage that you can’t pay, or a letter that tells you to leave.',
    body: [
      'A letter that tells you to leave is seldom the last word. In most countries a court has to decide first, and until then you can do a lot.',
      [
        'Don’t move out and don’t hand over the keys before you have had advice.',
        'Pay what you can, and keep the receipts.',
        'Write to your landlord or bank: what happened, and what you can pay from when.',
        'Go to every date at court, even if you think that you’ll lose.',
      ],
      `${helplineHtmlByName.pennywren}, looks at it the same day if you say that it’s about your home.`,
      '<strong>Nowhere to sleep tonight?</strong> Call your local authority now, and say whether you have children with you or are ill.',
    ],
  },
]);

export const lifeArticles = [...family, ...loss, ...money];
