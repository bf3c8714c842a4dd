import { createHelpArticles } from './createHelpArticles';

export const copingArticles = createHelpArticles('help-coping', [
  {
    slug: 'panic-attack',
    title: 'Panic attacks',
    summary: 'They feel dangerous, and they pass.',
    picture: 'six-breaths-a-minute.webp',
    body: [
      '<strong>Call your local emergency number if you have chest pain or trouble breathing for the first time, or if it is different from what you know.</strong> A panic attack can feel like a heart attack, and nobody can tell them apart from a text.',
      'A panic attack is an alarm without a fire. Your heart races, your hands tingle, and you may think that you’re dying or going mad. It usually peaks within minutes and then fades.',
      [
        'Stay where you are, if it’s safe there.',
        'Breathe out slowly, for longer than you breathe in. Don’t take deep gulps of air.',
        'Tell yourself: “This is panic. It will pass.”',
        'Look around, and name what you see.',
      ],
      'If it comes back, or you begin to avoid places because of it, see a doctor or a therapist. Talking therapy for panic works well.',
    ],
  },
  {
    slug: 'constant-worry',
    title: 'Worry that won’t stop',
    summary: 'When your head goes over everything that could happen.',
    body: [
      'Everybody worries. It needs attention when it’s there on most days, when you can’t turn it off, or when it costs you sleep and pleasure.',
      'Things that you can try this week:',
      [
        'Give worry a fixed quarter of an hour each day. What comes up before then goes on a list.',
        'Ask of each worry: can I do something about it? If so, write down the first step. If not, let it wait on the list.',
        'Drink less coffee, and look at the news once a day.',
        'Move every day, even if it’s only a walk.',
      ],
      'If it has been so for some weeks, talk to a doctor. An overactive thyroid and some medicines can cause it too, and anxiety can be treated well.',
    ],
  },
  {
    slug: 'low-for-weeks',
    title: 'Low for weeks',
    summary: 'How to tell a bad patch from depression.',
    body: [
      '<strong>If you think about ending your life, don’t read on. Go to “Urgent help”, or call your local emergency number.</strong>',
      'See a doctor if, for two weeks or longer, you have felt low or empty on most days, or nothing has given you pleasure. Other signs are:',
      [
        'sleeping or eating much more or much less than usual',
        'being tired without a reason',
        'finding it hard to think or decide',
        'feeling worthless, or guilty about everything',
      ],
      'Depression is an illness, not a weakness. Talking therapy and medicines both help, and often it takes some weeks until you notice. Don’t stop a medicine on your own: ask your doctor how.',
      'Until your appointment, do one small thing each day that used to be good for you, without waiting until you feel like it.',
    ],
  },
  {
    slug: 'bad-nights',
    title: 'Bad nights',
    summary: 'When you can’t fall asleep, or lie awake at three.',
    picture: 'awake-at-three.webp',
    body: [
      'One bad night does no harm, and your body catches up on much of it by itself. After several, these help most people:',
      [
        'Get up at the same time every day, also after a bad night.',
        'Go to bed only when you’re sleepy.',
        'If you lie awake and it annoys you, get up. Do something quiet in dim light, and go back when you’re sleepy.',
        'No coffee after midday, and no alcohol to fall asleep.',
        'Turn the clock to the wall.',
      ],
      'See a doctor if it goes on for more than a month, if you snore loudly and are tired all day, or if you nod off at the wheel. Until then, don’t drive when you’re sleepy.',
      'If you hardly sleep for days and still feel full of energy, see a doctor right away.',
    ],
  },
  {
    slug: 'drinking-more',
    title: 'Drinking more than I want to',
    summary: 'Read this before you stop from one day to the next.',
    body: [
      '<strong>If you drink every day, or shake, sweat or feel sick when you don’t, don’t stop suddenly.</strong> It can cause fits, which are dangerous. A doctor can help you to stop safely.',
      '<strong>Call your local emergency number for a fit, for confusion, or if somebody sees things that aren’t there.</strong>',
      'If none of that is true for you, begin small:',
      [
        'Write down for a week what you drink, and when.',
        'Choose some days without alcohol, and tell somebody which.',
        'Notice what comes before the first glass. Is there another way to end the working day?',
      ],
      'Doctors talk about this every day, and you won’t shock them. The same goes for other drugs, for gambling, and for medicines that you can’t do without.',
    ],
  },
  {
    slug: 'talking-to-a-doctor',
    title: 'How do I tell my doctor?',
    summary: 'You need two sentences, and may read them out.',
    body: [
      'Ask for a longer appointment if you can. You needn’t tell the front desk why: “It’s personal” will do.',
      'Write down beforehand:',
      [
        'what has changed, and since when',
        'what it keeps you from doing',
        'which medicines you take, and how much you drink',
        'whether you have thought about death or about hurting yourself',
      ],
      'A way to begin: “I haven’t been well since the spring. I’d like to talk about my mood, not my back.” You may hand over your notes instead.',
      'If you don’t feel heard, say so, or see another doctor. It isn’t a sign that you’re not ill enough.',
    ],
  },
]);
