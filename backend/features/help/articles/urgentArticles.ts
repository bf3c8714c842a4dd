import { helplineHtmlByName } from './helplineHtmlByName';
import { createHelpArticles } from './createHelpArticles';

export const urgentArticles = createHelpArticles('help-urgent', [
  {
    slug: 'thinking-of-suicide',
    title: 'I’m thinking of ending my life',
    summary: 'What to do in the next few minutes.',
    picture: 'hand-on-heart.webp',
    body: [
      '<strong>If you have hurt yourself, have taken something, or feel that you are about to, call your local emergency number now.</strong> If you can’t, ask anybody near you to call.',
      'If you have a little time, do these one after the other:',
      [
        'Move away from anything you could use to hurt yourself. Give it to somebody, or leave the room.',
        'Go where there are people, or ask somebody to come.',
        'Tell one of them in plain words: “I’m thinking of suicide. Please stay with me.”',
        `Call a helpline: ${helplineHtmlByName.lanternside}, day and night.`,
        'Leave out alcohol and drugs tonight. They make it harder to hold on.',
      ],
      'You don’t have to solve your life now. You only have to get through the next hour, and then the one after it. Thoughts like these come in waves, and the strongest part of a wave passes.',
      'See a doctor or a crisis team today, or tomorrow at the latest, even if it feels better by then. They know such thoughts well, and there is treatment that helps.',
    ],
  },
  {
    slug: 'overdose-or-injury',
    title: 'I’ve taken too much, or hurt myself',
    summary: 'Get medical help now, even if you feel fine.',
    body: [
      '<strong>Call your local emergency number now.</strong> Some medicines, ordinary painkillers among them, do their worst damage days later. The treatment works best in the first hours.',
      'Until help is there:',
      [
        'Don’t be alone. Unlock the door.',
        'Don’t try to be sick, and don’t take anything else.',
        'Keep the packets, and remember when you took it.',
        'Press a clean cloth firmly on a bleeding wound, and keep pressing.',
        'Hold a burn under cool running water for 20 minutes.',
      ],
      'Tell them exactly what happened. They ask so that they can treat you, not to judge you.',
    ],
  },
  {
    slug: 'afraid-for-somebody',
    title: 'I’m afraid for somebody else',
    summary: 'How to ask about suicide, and what to do with the answer.',
    picture: 'call-an-old-friend.webp',
    body: [
      '<strong>If they have hurt themselves or are about to, call your local emergency number and stay with them</strong>, as long as you are safe yourself. If they are somewhere else, say where they might be.',
      'If you aren’t sure, ask: “Are you thinking of suicide?” Asking doesn’t put the idea into anybody’s head. Many are relieved that somebody dares to say the word.',
      'If they say yes:',
      [
        'Listen. You don’t need an answer to everything.',
        'Ask whether they have a plan, and what they would use. The clearer the plan, the more urgent it is.',
        'Help to put what they would use out of reach.',
        'Call a helpline, a doctor or the emergency number together.',
        'Don’t promise to keep it secret.',
      ],
      `You may call for advice yourself: ${helplineHtmlByName.lanternside}. And afterwards, talk to somebody about how it was for you.`,
    ],
  },
  {
    slug: 'not-safe-at-home',
    title: 'Somebody at home hurts or frightens me',
    summary: 'It isn’t your fault. You can get help without leaving today.',
    body: [
      '<strong>If you are in danger now, call your local emergency number.</strong> If it isn’t safe to speak, stay on the line and do what you are asked to do.',
      'Whoever controls you may look at your phone. If you can, use one that they can’t get at, such as a friend’s or one at work.',
      `${helplineHtmlByName.doveswick}, knows how to leave safely, and how to stay more safely until you can. Talk to them before you tell your partner that you are leaving: the time around a separation can be the most dangerous.`,
      'What may help until then:',
      [
        'Agree on a word with somebody you trust that means “call for help”.',
        'Leave papers, keys, medicines and some money with them.',
        'In a quarrel, keep out of the kitchen and the bathroom, and near a door.',
      ],
      'Threats, being watched, and being kept from money or friends are abuse too. You don’t need a bruise to ask for help.',
    ],
  },
  {
    slug: 'things-seem-unreal',
    title: 'I see, hear or believe things that others don’t',
    summary: 'Or I hardly sleep and feel that nothing can stop me.',
    body: [
      '<strong>Call your local emergency number if a voice tells you to hurt yourself or somebody else, or if you have had a baby in the last weeks.</strong> After a birth this can get worse within hours, and it can be treated.',
      'Otherwise see a doctor today. Take somebody along who can say what they have noticed. The earlier treatment begins, the better people recover.',
      'Until then:',
      [
        'Stay with somebody who is calm.',
        'Leave out alcohol, cannabis and other drugs.',
        'Don’t drive, and put off big decisions and purchases.',
        'Don’t stop a medicine on your own. Ask the doctor about it.',
      ],
      'A fever, a blow to the head, or being suddenly confused needs a doctor at once as well.',
    ],
  },
  {
    slug: 'safety-plan',
    title: 'A plan for the next bad night',
    summary: 'Write it on a good day, and keep it where you’ll find it.',
    picture: 'put-tomorrow-on-paper.webp',
    body: [
      'A plan like this has helped many people through a crisis. If you can, write it with somebody who knows you, or with your doctor or therapist.',
      [
        '<strong>My signs.</strong> How do I notice that it is beginning?',
        '<strong>What I can do alone.</strong> A shower, a walk, the one song.',
        '<strong>Where there are people.</strong> I needn’t tell them anything.',
        '<strong>Whom I can tell.</strong> Two names with their numbers.',
        `<strong>Who is trained for it.</strong> My doctor, ${helplineHtmlByName.lanternside}, and my local emergency number.`,
        '<strong>How I make my home safer.</strong> What do I give away today, and to whom?',
        '<strong>What I want to be here for.</strong> One thing is enough.',
      ],
      'Begin at the top, and go on to the next line when one doesn’t help. If you are in danger, go straight to the emergency number.',
    ],
  },
  {
    slug: 'who-answers',
    title: 'Who answers, day and night',
    summary: 'You can call even if you don’t know what to say.',
    body: [
      'If a life is in danger, call your local emergency number first.',
      [
        `For any thought that is too heavy alone: ${helplineHtmlByName.lanternside}`,
        `When somebody hurts or controls you: ${helplineHtmlByName.doveswick}`,
        `When somebody has died: ${helplineHtmlByName.afterfell}`,
      ],
      'A way to begin: “I don’t know how to say this, but I’m not doing well.” The rest is their job.',
    ],
  },
]);
