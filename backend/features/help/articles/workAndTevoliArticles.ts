import { unwellFarFromHomeHtml } from './unwellFarFromHomeHtml';
import { createHelpArticles } from './createHelpArticles';

const workArticles = createHelpArticles('help-work', [
  {
    slug: 'telling-my-manager',
    title: 'Do I tell my manager?',
    summary: 'You decide how much, and when.',
    body: [
      'You don’t have to name an illness. What your manager needs to know is what would help you to work.',
      [
        'Decide beforehand what you want to say, and what you’ll keep to yourself.',
        'Ask for something definite: “Could I begin at ten until the end of the month?”',
        'Say who else may know.',
        'Write down afterwards what you agreed on, and send it to both of you.',
      ],
      'In many countries your employer has to adjust the work for people with a lasting illness, and that includes the mind. Your people team or a union can tell you what applies to you.',
      'If your manager is part of the problem, go to the people team instead.',
    ],
  },
  {
    slug: 'treated-badly-at-work',
    title: 'Somebody at work treats me badly',
    summary: 'Bullying, harassment, and what you can do.',
    body: [
      'Being shouted at, left out, mocked or touched isn’t “just how it is here”. You don’t have to be certain what to call it before you ask for advice.',
      [
        'Write down each time what happened, when, and who was there. Keep it at home.',
        'Keep the messages.',
        'If you feel safe enough, say once, calmly: “Stop. I don’t want you to speak to me like that.”',
        'Tell somebody: another manager, the people team, a union.',
      ],
      '<strong>If you were attacked or threatened, you can go to the police. After a sexual assault, a doctor can help you at once, whether or not you report it.</strong>',
      'It can make you ill. If you dread every morning, talk to your doctor too, and don’t wait until the matter is settled.',
    ],
  },
  {
    slug: 'back-after-an-illness',
    title: 'Back after an illness',
    summary: 'The first weeks are for arriving.',
    picture: 'a-walk-around-the-block.webp',
    body: [
      'You needn’t be quite well to go back, and going back too fast is a common reason for falling ill again. Ask your doctor what would be right for you.',
      [
        'Meet your manager before the first day, or call.',
        'Begin with fewer hours, and agree on when you’ll both look at it again.',
        'Have a sentence ready for colleagues: “I was ill. It’s good to be back.” That’s all they need.',
        'Keep your appointments and your medicine, also when it goes well.',
      ],
      'Write down the first signs that you noticed last time, and whom you’ll tell if they come back.',
    ],
  },
  {
    slug: 'unwell-far-from-home',
    title: 'Unwell far from home',
    summary: 'When you travel for work and can’t go on.',
    picture: 'night-train-north.webp',
    body: unwellFarFromHomeHtml,
  },
]);

const tevoliArticles = createHelpArticles('help-tevoli', [
  {
    slug: 'what-stays-private',
    title: 'What stays private',
    summary: 'And when somebody has to be told.',
    body: [
      'Your employer doesn’t see your moods, your scores, your messages, or whether you talk to somebody.',
      'There are two exceptions that you should know:',
      [
        'If a life is in serious danger, a practitioner may have to tell somebody who can help. They’ll talk to you about it first, if they can.',
        'With a few courses your employer can see who has completed them. Such a course says so before you begin.',
      ],
      'Anybody who can unlock your phone can open the app. If that worries you, log out in the menu, and choose a code that nobody else knows.',
    ],
  },
  {
    slug: 'which-help-is-right',
    title: 'Which help is right for me?',
    summary: 'Tevoli can do a lot, but it isn’t an emergency service.',
    body: [
      '<strong>In danger, or afraid for somebody?</strong> Call your local emergency number. Nobody at Tevoli watches the app for emergencies, and the coach is a computer.',
      [
        '<strong>It has been hard for some weeks:</strong> see your doctor, and <a href="/talk">find somebody to talk to</a>.',
        '<strong>Something at work or at home is wearing you out:</strong> a coach or a counsellor can help you sort it.',
        '<strong>You want to sleep better or worry less:</strong> try a course or a short in Explore, and see how it goes.',
      ],
      'Already in treatment? Tell your doctor or therapist what you use here. It adds to their help, and doesn’t take its place.',
    ],
  },
]);

export const workAndTevoliArticles = [...workArticles, ...tevoliArticles];
