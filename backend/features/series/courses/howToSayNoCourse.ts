import { createCourse, createSegmentFromShort, createTextSegment, createImageSegment } from './course';

export const howToSayNoCourse = createCourse({
  slug: 'how-to-say-no-and-stay-friends',
  title: 'How to say no and stay friends',
  subtitle:
    'A kind no is a skill like any other. Three short days, a few good sentences, and your Thursday afternoon back.',
  description:
    'Many of us learnt to say yes before we could tie our shoes. It kept everybody happy, apart from one person. In these three days you will find out where your yeses go, collect some sentences that sound like you, and use one of them on something small. You don’t have to turn into somebody who says no to everything. Those people aren’t much fun either.',
  benefits: [
    'A few sentences that are ready when you need them',
    'More time for what you really meant to say yes to',
    'People know where they are with you, and most of them like that',
  ],
  categoryId: 'category-work',
  days: [
    {
      title: 'Where your yeses go',
      highlights: ['A look at last week', 'What a yes costs', 'Five words that buy you time'],
      segments: [
        createTextSegment('Count your yeses', {
          icon: 'journal',
          minutes: 5,
          intro: 'Every yes is also a no. It just isn’t said out loud, and often it’s said to you.',
          body: [
            'Look at last week in your calendar. Find three things that you agreed to for somebody else. Beside each, write what it replaced: lunch, an early night, the report that you then wrote on Sunday.',
            'Which of them would you do again? Those were good yeses.',
            'And the one that makes you sigh? Keep it in mind. You don’t have to do anything about it yet.',
          ],
        }),
        createTextSegment('I’ll get back to you', {
          icon: 'timer',
          minutes: 2,
          intro:
            'A quick yes is often a reflex, like catching a cup that falls off the table. So don’t begin with no. Begin with later.',
          body: [
            { quote: 'Let me look at my week. I’ll get back to you by four.' },
            'It’s friendly, it’s true, and hardly anybody minds. Then look at your week, and do get back to them by four.',
            'Use it once before the next session, even if the answer will be yes.',
          ],
        }),
        createSegmentFromShort('The gap before the answer', {
          short: 'between-two-meetings',
          intro:
            'Between a question and your answer there is a gap, and it may be longer than it usually is. Here are two minutes to get used to gaps.',
        }),
      ],
    },
    {
      title: 'Three parts of a kind no',
      highlights: ['Thanks, no, and what you can do', 'Six noes to choose from', 'Say it to the kettle'],
      segments: [
        createTextSegment('Thanks, no, and what you can do', {
          icon: 'chat-square',
          minutes: 2,
          intro: 'A kind no is short. It’s the long ones that sound like excuses.',
          body: [
            {
              steps: [
                '<strong>Thanks.</strong> “It’s nice that you thought of me.” Only if it is.',
                '<strong>No.</strong> “I can’t take that on.” Not “I’m not sure I’ll manage”, which sounds like yes to anybody who hopes for it.',
                '<strong>What you can do.</strong> “I could look over it on Friday.” Only if you want to. The first two parts are a whole answer.',
              ],
            },
            'One reason is plenty. If you give three, people begin to solve them for you.',
          ],
        }),
        createImageSegment('Six noes to choose from', 'six-kind-noes.webp'),
        createTextSegment('Say it to the kettle', {
          icon: 'pencil',
          minutes: 3,
          intro: 'Here they are once more, so that you can copy one.',
          body: [
            {
              points: [
                '“Not this week. Ask me again in May.”',
                '“I’d rather say no now than let you down later.”',
                '“I can do this or the report. Which matters more?”',
                '“That’s not for me, but have a lovely time.”',
                '“I don’t lend money to friends. I do make soup.”',
                '“No, thank you.”',
              ],
            },
            'Change the words until they sound like you. Then say it aloud three times while the kettle boils. The first time you’ll sound like a robot, and the third time like yourself.',
          ],
        }),
      ],
    },
    {
      title: 'When they ask again',
      highlights: ['The second no', 'One real no, in writing', 'A yes for Thursday'],
      segments: [
        createTextSegment('The second no', {
          icon: 'reflection',
          minutes: 3,
          intro: 'Some people will ask twice. That doesn’t mean that you said it wrong.',
          body: [
            'You don’t need a better reason. You need the same sentence in the same friendly voice: “I know, and I still can’t.”',
            'You may feel guilty afterwards. That’s how a new habit feels when it steps on an old one. Wait a day before you take anything back.',
            'With your manager, a no works best as a question about order: “I have these three on my desk. Which one shall I put aside?”',
            'One more thing. If you are afraid of what somebody might do when you say no, this isn’t about finding the right words, and it isn’t your fault. <a href="/help">Please talk to somebody about it</a>.',
          ],
        }),
        createSegmentFromShort('Before you press send', {
          short: 'before-you-press-send',
          intro:
            'A no may be written down. Think of something small that you would like to turn down, write your answer, and give it one more minute.',
        }),
        createTextSegment('Keep what you have won', {
          icon: 'trophy',
          minutes: 2,
          intro: 'You said no, and now there is a free hour on Thursday. An empty hour attracts other people’s plans.',
          body: [
            'Put something into it before somebody else does. What did you say no for? An early night, a game with your daughter, the report in peace, a bench in the sun?',
            'Write that into your calendar, like any meeting. It’s a yes.',
          ],
        }),
      ],
    },
  ],
});
