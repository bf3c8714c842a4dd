export interface Recommendation {
  category: string;
  band: string;
  summary: string;
  /** In HTML. */
  content: string;
}

export const recommendations: Recommendation[] = [
  {
    category: 'happiness',
    band: 'Low',
    summary: 'There hasn’t been much to smile about lately.',
    content:
      '<p>You don’t have to cheer up. Ten minutes with something you used to like are enough for today, even if you don’t feel like it yet, and <a href="/explore/overcome">Overcome</a> keeps you company on hard days. If most days have been like this for two weeks or more, please tell a doctor or a therapist: you deserve more than an app.</p>',
  },
  {
    category: 'happiness',
    band: 'Mid',
    summary: 'There are good moments in your days, in between the others.',
    content:
      '<p>They are easily overlooked. Before you go to sleep tonight, look for three of them, however small. <a href="/explore/grow">Grow</a> has the music for it.</p>',
  },
  {
    category: 'happiness',
    band: 'High',
    summary: 'You have had a lot of good moments lately.',
    content:
      '<p>Share one of them today: tell somebody about it, or do it again together. And if you would like to leave room for more, there is <a href="/courses/a-weekend-with-nothing-on">A weekend with nothing on</a>.</p>',
  },
  {
    category: 'calmness',
    band: 'Low',
    summary: 'A lot is going on inside you at the moment.',
    content:
      '<p>When everything hurries, begin with something short: five breaths, each a little longer on the way out. <a href="/explore/relax">Relax</a> has more for when you have a few minutes. If you are tense on most days and it gets in the way of what you want to do, a doctor or a therapist is a good person to talk to.</p>',
  },
  {
    category: 'calmness',
    band: 'Mid',
    summary: 'You find your calm, and lose it again now and then.',
    content:
      '<p>Think of the last time you had it: where were you, and what had you left undone? If you would like to practise, <a href="/courses/meditation-for-fidgets">Meditation for fidgets</a> begins with ten seconds.</p>',
  },
  {
    category: 'calmness',
    band: 'High',
    summary: 'You have a good deal of calm to draw on.',
    content:
      '<p>It helps to know where it comes from, so that you find the way there on a busier day. For this evening, choose a sound from <a href="/explore/meditate">Meditate</a> and simply listen.</p>',
  },
  {
    category: 'coping',
    band: 'Low',
    summary: 'A lot has landed on you at once.',
    content:
      '<p>You needn’t sort it all out today: begin with the smallest thing, and ask somebody to take another. When it gets too loud, <a href="/explore/overcome">Overcome</a> has something to hold on to for the next few minutes. And if it has been too much for weeks, a doctor or a therapist can look at it with you.</p>',
  },
  {
    category: 'coping',
    band: 'Mid',
    summary: 'You get through hard days, and they take it out of you.',
    content:
      '<p>What helped on the last one, even a little? Write it down where you will find it again, and add something from <a href="/explore/overcome">Overcome</a>. If it is mostly worry that wears you out, you could give it <a href="/courses/an-appointment-with-worry">an appointment</a>.</p>',
  },
  {
    category: 'coping',
    band: 'High',
    summary: 'You know what to do when things get difficult.',
    content:
      '<p>Asking for help is part of that, so keep it up. A quiet day is a good time to try something for a harder one: <a href="/explore/overcome">Overcome</a> has exercises that take a few minutes.</p>',
  },
  {
    category: 'sleep',
    band: 'Low',
    summary: 'Your nights have been hard work lately.',
    content:
      '<p>Trying harder rarely brings sleep, so be gentle: if you lie awake for long, get up and sit somewhere cosy until you are sleepy. <a href="/courses/better-nights">Better nights</a> spends five evenings on this. If it goes on for more than a few weeks, or you nod off during the day, ask a doctor about it.</p>',
  },
  {
    category: 'sleep',
    band: 'Mid',
    summary: 'Some of your nights are good, and some are short.',
    content:
      '<p>What was different in the evening before a good one? <a href="/courses/the-hour-before-bed">The hour before bed</a> helps you to find out. For tonight, there is rain in <a href="/explore/sleep-sounds">Sleep sounds</a>.</p>',
  },
  {
    category: 'sleep',
    band: 'High',
    summary: 'You sleep well, on most nights.',
    content:
      '<p>Then there is nothing you need to change, and one bad night is only one bad night. Just for the pleasure of it, <a href="/explore/sleep-sounds">Sleep sounds</a> has a night train and a last bit of fire.</p>',
  },
  {
    category: 'health',
    band: 'Low',
    summary: 'Your body could do with some kindness.',
    content:
      '<p>Start smaller than seems worth it: a glass of water, or once around the block. <a href="/explore/body">Body</a> has more that you can do in the clothes you are wearing. If something hurts, or you have been worn out for weeks, have a doctor look into it.</p>',
  },
  {
    category: 'health',
    band: 'Mid',
    summary: 'You look after your body when there is time.',
    content:
      '<p>There is more often time for small things, such as a stretch while the kettle boils. <a href="/courses/be-nice-to-your-back">Be nice to your back</a> has three days of them, with a chair and a wall.</p>',
  },
  {
    category: 'health',
    band: 'High',
    summary: 'You and your body get on well.',
    content:
      '<p>Keep what you enjoy, and let a day of rest be one. If you would like something new, take a short pause from <a href="/explore/body">Body</a> along to work.</p>',
  },
  {
    category: 'fulfilment',
    band: 'Low',
    summary: 'Little of what you do feels like your own at the moment.',
    content:
      '<p>That happens when the days are full of what others need. Give ten minutes this week to something that used to make you forget the time, or take a question from <a href="/explore/grow">Grow</a> along on a walk.</p>',
  },
  {
    category: 'fulfilment',
    band: 'Mid',
    summary: 'Some of your days feel worthwhile, and others just go by.',
    content:
      '<p>Think of a good one, and of the part of it that you could have again tomorrow. <a href="/courses/one-small-habit">One small habit</a> shows how to make room for it, even on your worst day.</p>',
  },
  {
    category: 'fulfilment',
    band: 'High',
    summary: 'You spend your time on things you care about.',
    content:
      '<p>Write down which, for the weeks in which they are hard to see. And if you wonder what could come next, <a href="/explore/grow">Grow</a> is full of good questions.</p>',
  },
  {
    category: 'connection',
    band: 'Low',
    summary: 'You may have felt rather alone lately.',
    content:
      '<p>Many people do, and few of them say so. “I thought of you today” is a whole message, and needs no reason. <a href="/courses/call-an-old-friend">Call an old friend</a> goes with you from there.</p>',
  },
  {
    category: 'connection',
    band: 'Mid',
    summary: 'There are people for you, though perhaps not as often as you would like.',
    content:
      '<p>Choose one who does you good and name a day: for a walk, a call or a coffee on the stairs. If you don’t know how to begin, <a href="/explore/grow">Grow</a> has a minute for someone you are glad of.</p>',
  },
  {
    category: 'connection',
    band: 'High',
    summary: 'You are at home among your people.',
    content:
      '<p>Tell one of them this week what you like about them, since that is said too rarely. And should it ever get too much of a good thing, there is <a href="/courses/how-to-say-no-and-stay-friends">How to say no and stay friends</a>.</p>',
  },
];
