import { createShorts } from '../../media/library/createShorts';

const talking = createShorts('category-managers-talking', [
  {
    slug: 'ask-twice',
    title: 'Ask twice',
    summary: '“How are you?” “Fine.” And then? Most of what matters comes after the second question.',
    seconds: 192,
    media: 'pad-day.mp3',
    picture: 'call-an-old-friend.webp',
    transcript: [
      'Three warm chords follow one another and come round again.',
      'Think of somebody in your team who has been quieter than usual. What have you noticed? Not what you think it means: only what you saw. “You’ve kept your camera off this week.” Then ask once more: “How are you really?”',
      'Now wait. Count to ten in your head if you have to. You don’t need a solution. “Thank you for telling me. What would help this week?” is a good answer to nearly everything.',
      'If somebody says that they don’t want to live, take it seriously and stay with them. Call your local emergency number if they are in danger now, and open Help together for everything else.',
    ],
  },
  {
    slug: 'the-talk-you-put-off',
    title: 'The talk you put off',
    summary:
      'You have moved it three times. Five minutes to find your first sentence, and the one thing that has to be said.',
    seconds: 300,
    media: 'breath-4-6.mp3',
    picture: 'the-ten-minutes-before.webp',
    transcript: [
      'Soft notes, one each second: four going up, six coming down.',
      'Breathe with them for a minute, if you like. Then answer three questions. What happened, in one sentence that both of you could sign? What did it lead to? What do you want to be different from now on?',
      'That is your beginning. After it, ask: “How do you see it?” They may know something that you don’t.',
      'Have it in private, and today or tomorrow. Nobody’s feedback has ever got better with age.',
    ],
  },
  {
    slug: 'a-thank-you-that-lands',
    title: 'A thank-you that lands',
    summary: '“Great job, everyone” is kind and soon forgotten. Here is one that somebody will take home.',
    seconds: 120,
    media: 'two-bells.mp3',
    picture: 'someone-you-are-glad-of.webp',
    transcript: [
      'Two bells, a high one and a lower one, five times over. Each pair is one step.',
      'First: choose one person. Second: remember one thing they did this week. Third: what did it change, and for whom? Fourth: put it into one sentence that begins with their name. Fifth: send it, or better, walk over.',
      'Somebody whom you nearly left out? Begin with them tomorrow.',
    ],
  },
  {
    slug: 'bad-news-in-plain-words',
    title: 'Bad news in plain words',
    summary: 'People remember how they were told. Two minutes to take out the fog.',
    seconds: 128,
    media: 'box.mp3',
    picture: 'before-you-press-send.webp',
    transcript: [
      'One note each second. Four climb, the top one repeats four times, four come down, and a low one repeats four times.',
      'With each round, get one thing ready: the news itself, in the first sentence. The reason, without excuses. What it means for them. What you don’t know yet. When you will know more.',
      'Then say it, and stop. Silence is allowed. So are tears, and so is being angry with you.',
    ],
  },
  {
    slug: 'back-on-monday',
    title: 'Somebody is back on Monday',
    summary: 'After an illness or a loss, the first morning counts. What to say, and what to leave to them.',
    seconds: 192,
    media: 'pad-day.mp3',
    picture: 'when-you-miss-someone.webp',
    transcript: [
      'Three warm chords, slow and quiet, come round again and again.',
      'Picture the first ten minutes. Who says hello? Is there a chair, a login, something small to do? “It’s good to see you” is enough. They decide what they want to tell, and to whom.',
      'Agree on less than they say they can do, and look at it again together after a week. If they have lost somebody, say the name. And put the hard dates into your own calendar.',
    ],
  },
]);

const ownDay = createShorts('category-managers-own-day', [
  {
    slug: 'one-hour-without-you',
    title: 'One hour without you',
    summary: 'They will manage. An even pattern to think along to, while your door is shut.',
    seconds: 1200,
    media: 'focus.mp3',
    picture: 'one-thing-for-twenty-minutes.webp',
    transcript: [
      'Soft wooden notes in a steady pattern over long, low chords.',
      'Tell your team when you will be back, and whom to ask until then. Take the one thing that only you can do. Everything else on your list may belong to somebody who would like to learn it.',
      'The music ends after twenty minutes. Play it three times, and the hour is yours.',
    ],
  },
  {
    slug: 'what-isnt-yours-to-carry',
    title: 'What isn’t yours to carry',
    summary: 'You heard a lot today. Some of it you can put on the water.',
    seconds: 300,
    media: 'brook.mp3',
    picture: 'down-by-the-brook.webp',
    transcript: [
      'A shallow brook runs over pebbles, with small bubbling notes, high and low.',
      'Who told you something heavy today? You listened. That was your part. For each of them, ask: is there a next step that is mine? If so, write it down. If not, put it on the water like a leaf.',
      'You are their manager, and not their therapist. There are people for that, for them and for you: Help and Talk know where.',
    ],
  },
  {
    slug: 'five-rooms-later',
    title: 'Five rooms later',
    summary: 'Each one left something in your shoulders. Hold on tight, and then let go on purpose.',
    seconds: 240,
    media: 'unclench.mp3',
    picture: 'drop-your-shoulders.webp',
    transcript: [
      'A trembling chord grows for five seconds, then gives way to notes that fall and fade. That happens fifteen times.',
      'While the chord grows, make fists and pull up your shoulders, about half as much as you could. When it gives way, let go all at once. Leave out whatever hurts.',
      'With each round, leave one of today’s meetings behind. After the last, drink some water before you open the next door.',
    ],
  },
  {
    slug: 'before-the-first-message',
    title: 'Before the first message',
    summary: 'Two minutes at the start, before the day belongs to everybody else.',
    seconds: 120,
    media: 'morning.mp3',
    picture: 'what-would-make-today-good.webp',
    transcript: [
      'Plucked notes, bright and unhurried, over soft chords.',
      'Leave your inbox shut. Who in your team needs you most today? What can you take off somebody’s plate? And what would make the day a good one for you?',
      'Write down those three answers. They are the plan. The rest is post.',
    ],
  },
  {
    slug: 'go-home-first',
    title: 'Go home first',
    summary: 'As long as you stay, somebody else thinks that they should. Five small steps out of the door.',
    seconds: 120,
    media: 'two-bells.mp3',
    picture: 'a-walk-around-the-block.webp',
    transcript: [
      'Two bells, a high one and a lower one, five times over. Each pair is one step.',
      'First: write down what is still open. Second: choose the one thing for tomorrow morning. Third: set any message that you still want to write to go out tomorrow. Fourth: say goodbye, out loud. Fifth: leave.',
      'That was leadership as well.',
    ],
  },
]);

export const shortsForManagers = [...talking, ...ownDay];
