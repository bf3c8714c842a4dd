import type { Person } from '../../content/people';
import type { Message } from './conversation';
import type { Part } from './parts';
import { type Theme, subjects } from './themes';
import { distressFollowUp, distressReplies, isDistress } from './themes/distress';

const HOUR = 60 * 60 * 1000;

export interface Reply {
  theme: Theme;
  /** Most replies are one message. */
  messages: Part[][];
}

const names = Object.keys(subjects) as (keyof typeof subjects)[];

const simplify = (text: string) => text.toLowerCase().replace(/['’]/g, '').replace(/\s+/g, ' ').trim();

/** What the talk of the last hour was about, reply by reply. */
const getThemes = (conversation: Message[]) =>
  conversation.flatMap(({ createdAt, theme }) => (theme && Date.parse(createdAt) > Date.now() - HOUR ? theme : []));

const takeNext = (theme: Theme, given: Theme[]): Reply => {
  const count = given.filter((one) => one === theme).length;
  const replies = theme === 'distress' ? distressReplies : subjects[theme].replies;
  const next = theme === 'distress' || theme === 'open' ? replies[count % replies.length] : replies[count];
  return next ? { theme, messages: [next] } : takeNext('open', given);
};

/** Stays with a theme until another is brought up, and with distress in any case. */
export const chooseReply = (conversation: Message[], text: string): Reply => {
  const said = simplify(text);
  const given = getThemes(conversation);
  if (isDistress(said) || given.includes('distress')) return takeNext('distress', given);
  const current = given.at(-1);
  const fitting: Theme[] = names.filter((name) => subjects[name].words.test(said));
  const goesOn = current && (fitting.length === 0 || fitting.includes(current));
  return takeNext(goesOn ? current : (fitting[0] ?? 'open'), given);
};

/** The coach speaks first. */
export const welcome = ({ firstName }: Person): Reply => ({
  theme: 'greeting',
  messages: [
    [
      `Hi ${firstName}, I’m Qiro. You can write to me about work, sleep, worries or a day that went wrong, in whatever words come first.`,
    ],
    ['To begin with: what would you like to be a little easier in your life?'],
  ],
});

const getFollowUp = (theme?: Theme) => (theme === 'distress' ? distressFollowUp : theme && subjects[theme].followUp);

export const followUp = ({ firstName, conversation = [] }: Person): Reply => {
  const last = conversation.findLast(({ theme }) => getFollowUp(theme))?.theme ?? 'open';
  return {
    // After distress it listens to how things are today, instead of going on with the alarm.
    theme: last === 'distress' ? 'open' : last,
    messages: [[`Hi ${firstName}. ${getFollowUp(last)}`]],
  };
};
