import type { Person } from '../../content/people';
import type { Message } from './conversation';
import type { Part } from './parts';
import { type Theme, subjects } from './themes';
import {
  distressFollowUp,
  distressReplies,
  isCertainDanger,
  isPossibleDanger,
  PEOPLE_IN_A_LINE,
} from './themes/distress';
import { speaksOfHarm } from './themes/harm';
import { isOrdinary } from './themes/ordinary';

const HOUR = 60 * 60 * 1000;

export interface Reply {
  theme: Theme;
  /** Most replies are one message. */
  messages: Part[][];
}

const names = Object.keys(subjects) as (keyof typeof subjects)[];

const simplify = (text: string) => text.toLowerCase().replace(/['’]/g, '').replace(/\s+/g, ' ').trim();

const isRecent = ({ createdAt }: Message) => Date.parse(createdAt) > Date.now() - HOUR;

/** What a talk was about, reply by reply. */
const getThemes = (talk: Message[]) => talk.flatMap(({ theme }) => theme ?? []);

const wasInDanger = (talk: Message[]) =>
  talk.some(({ role, parts }) => role === 'user' && isCertainDanger(simplify(parts.join(' '))));

const takeNext = (theme: Theme, given: Theme[]): Reply => {
  const count = given.filter((one) => one === theme).length;
  const replies = theme === 'distress' ? distressReplies : subjects[theme].replies;
  const next = theme === 'distress' || theme === 'open' ? replies[count % replies.length] : replies[count];
  return next ? { theme, messages: [next] } : takeNext('open', given);
};

/** Every reply ends with a text. */
const addPeople = ({ theme, messages }: Reply): Reply => ({
  theme,
  messages: messages.map((parts) => [...parts.slice(0, -1), `${String(parts.at(-1))}\n\n${PEOPLE_IN_A_LINE}`]),
});

const namesPeople = ({ parts }: Message) => parts.some((part) => String(part).includes(PEOPLE_IN_A_LINE));

/**
 * Stays with a theme until another is brought up. After an alarm the talk goes on. A reply names people where somebody speaks
 * of harm, and always once they were surely in danger. What isn't understood may mean the same, but is told only once, or
 * nobody would read it any more.
 */
export const chooseReply = (conversation: Message[], text: string, type = 'text'): Reply => {
  const said = simplify(text);
  const talk = conversation.filter(isRecent);
  const given = getThemes(talk);
  if (isCertainDanger(said) || (isPossibleDanger(said) && !given.includes('distress'))) {
    return takeNext('distress', given);
  }

  const last = given.at(-1) ?? 'open';
  const current = last === 'distress' ? 'open' : last;
  const fitting: Theme[] = names.filter((name) => subjects[name].words.test(said));
  const reply = takeNext(fitting.length === 0 || fitting.includes(current) ? current : fitting[0]!, given);
  const isUnderstood = type === 'advice_card' || isOrdinary(said);
  const mayBeInDanger = isPossibleDanger(said) || speaksOfHarm(said) || wasInDanger(talk);
  return mayBeInDanger || (!isUnderstood && !talk.some(namesPeople)) ? addPeople(reply) : reply;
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
