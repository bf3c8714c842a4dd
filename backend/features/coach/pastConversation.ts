import { createMessage, type Message } from './conversation';
import type { MessagePart } from './parts';
import type { ConversationThemeName } from './themes';

interface Talk {
  daysAgo: number;
  /** Hour of the day, in the time zone of the computer that runs the back end. */
  hour: number;
  type?: Message['type'];
  theme: ConversationThemeName;
  lines: ({ maya: string } | { qiro: MessagePart[] })[];
}

const talks: Talk[] = [
  {
    daysAgo: 21,
    hour: 12,
    theme: 'greeting',
    lines: [
      {
        qiro: [
          'Hi Maya, I’m Qiro. You can write to me about work, sleep, worries or a day that went wrong, in whatever words come first.',
        ],
      },
      { qiro: ['To begin with: what would you like to be a little easier in your life?'] },
      { maya: 'Not sure yet. Switching off after work, maybe' },
      { qiro: ['That’s a good place to start. What does your first half hour at home look like?'] },
      { maya: 'Sofa, phone, and suddenly it’s eight' },
      {
        qiro: [
          'I think many people would nod at that. A small sign can tell your head that work is over. This takes two minutes:',
          { short: 'home-time' },
          'Where would it fit best, still at your desk or on the way home?',
        ],
      },
      { maya: 'On the way. I walk along the canal anyway' },
      {
        qiro: [
          'Then the canal is your sign. Let me know how it feels after a few days. Shall we leave it there for today?',
        ],
      },
    ],
  },
  {
    daysAgo: 18,
    hour: 22,
    theme: 'sleep',
    lines: [
      { maya: 'I’m in bed and my head is at the office' },
      { qiro: ['It does that when the lights go out, as there’s nothing else left to look at. What is it busy with?'] },
      { maya: 'The presentation on Thursday. I keep changing slide 4 in my mind' },
      {
        qiro: [
          'Slide 4 will still be there in the morning. Write one line about it on a piece of paper, so that you don’t have to hold on to it. Have you got something to write with?',
        ],
      },
      { maya: 'Back of a receipt. Done' },
      {
        qiro: [
          'Perfect, receipts are made for keeping track. Now something that needs nothing from you:',
          { short: 'let-the-day-go' },
          'Will you put the phone face down while it plays?',
        ],
      },
      { maya: 'Ok. Good night' },
      { qiro: ['Good night, Maya. Whatever the night is like, you’ll manage tomorrow.'] },
    ],
  },
  {
    daysAgo: 14,
    hour: 17,
    theme: 'conflict',
    lines: [
      { maya: 'A colleague showed my layout in the meeting and didn’t say that it’s mine 😤' },
      {
        qiro: [
          'That stings, and I understand that you’re angry. What bothered you most: that nobody knew, or that it came from somebody you trust?',
        ],
      },
      { maya: 'That I said nothing. I just sat there' },
      {
        qiro: [
          'Most people freeze in such a moment. It says nothing about your courage. You can still bring it up, and this often opens a door:\n\n> When … happened, I felt …, and I’d like ….\n\nHow would yours begin?',
        ],
      },
      { maya: 'When you showed the layout without my name, I felt invisible. I’d like us to say who made what' },
      {
        qiro: ['That’s clear and fair, and there’s nothing in it to argue with. When is he alone and not in a hurry?'],
      },
      { maya: 'Tomorrow, after the stand-up' },
      {
        qiro: [
          'Good. If your heart races before it, that’s only energy. Here is something for the minutes before:',
          { short: 'the-ten-minutes-before' },
          'What will you do for yourself afterwards, however it goes?',
        ],
      },
    ],
  },
  {
    daysAgo: 9,
    hour: 18,
    type: 'voice',
    theme: 'conflict',
    lines: [
      { qiro: ['Hello Maya, it’s good to hear you. How did the conversation with your colleague go?'] },
      { maya: 'Better than I thought. He said sorry, and he really meant it, I think.' },
      { qiro: ['I’m glad. You made room for that by saying it calmly. What was it like for you, right after?'] },
      { maya: 'My hands were shaking. But I was a bit proud too.' },
      { qiro: ['Both belong together. Keep the proud part, you’ll want it again one day.'] },
    ],
  },
  {
    daysAgo: 5,
    hour: 10,
    theme: 'focus',
    lines: [
      { qiro: ['Hi Maya. Last time there was some tension at work. What has happened since?'] },
      { maya: 'All good there. Now I’ve got three deadlines and can’t concentrate on any of them' },
      { qiro: ['Three at once is a lot for one head. Which of them would give you the most air if it were done?'] },
      { maya: 'The brochure' },
      {
        qiro: [
          'Then the other two may wait outside for a while. What is the first step, so small that it takes two minutes?',
        ],
      },
      { maya: 'Opening the file, to be honest' },
      {
        qiro: [
          'That’s a real step. Here’s some company for it:',
          { short: 'one-thing-for-twenty-minutes' },
          'If you’d like something else beside you while you work, have a look here.',
          { category: 'work' },
        ],
      },
      { maya: 'Did it twice. The cover is finished!' },
      { qiro: ['Forty minutes and a cover. That’s a good morning, Maya. What kind of break have you earned?'] },
    ],
  },
  {
    daysAgo: 1,
    hour: 19,
    theme: 'worry',
    lines: [
      { qiro: ['Hi Maya. Last time it was hard to keep your mind on one thing. How is that going?'] },
      { maya: 'Fine. But my mum has an appointment at the hospital on Friday and I keep worrying' },
      { qiro: ['Of course you do, she’s your mum. What goes through your mind when you think of Friday?'] },
      { maya: 'That they find something and I’m not there' },
      { qiro: ['That’s a lonely picture. Is there a way to be near her on that day, even if it’s only by phone?'] },
      { maya: 'I could ask for the afternoon off and drive over' },
      {
        qiro: [
          'That sounds like a kind plan, for her and for you. Until then the worry may visit, but it needn’t stay the whole evening:',
          { short: 'when-worry-is-loud' },
          'Whom do you need to ask about the afternoon?',
        ],
      },
    ],
  },
];

export const pastConversation: Message[] = talks.flatMap(({ daysAgo, hour, type = 'text', theme, lines }) =>
  lines.map((line, minute) => {
    const date = new Date();
    date.setDate(date.getDate() - daysAgo);
    date.setHours(hour, minute, 0, 0);
    const message = { type, createdAt: date.toISOString() };
    return 'maya' in line
      ? createMessage({ ...message, role: 'user', parts: [line.maya] })
      : createMessage({ ...message, role: 'assistant', parts: line.qiro, theme });
  }),
);
