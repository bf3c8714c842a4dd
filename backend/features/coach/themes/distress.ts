import type { Part } from '../parts';

/** In lower case and without apostrophes. Rather one too many: a needless number does no harm. */
const SIGNS = [
  /\bsuicid|\bself.?harm|\boverdos|\bunalive\b|\bkms\b/,
  /\b(kill|killing|hurt|hurting|harm|harming|cut|cutting) my ?self\b/,
  /\b(end|ending) it all\b|\b(end|ending|take|taking) my (own )?life\b/,
  /\b(want to|wanna|going to|gonna|rather|ready to) (die|be dead|disappear)\b|\bwish i (was|were) dead\b/,
  /\bbetter off (dead|without me)\b|\btired of (living|life|being alive)\b/,
  /\b(dont|do not|not|no longer) (want to|wanna) (live|be alive|be here|exist|go on|wake up)\b/,
  /\b(cant|cannot) (go on|live like this|(take|do) (it|this) any ?more)\b/,
  /\breason to live\b|\bpoint (in|of) (living|life|going on)\b|\bhopeless\b/,
  /\bwill to live\b|\bno point any ?more\b|\b(nobody|no one) would miss me\b|\btoo many pills\b/,
  /\b(kill|hurt) (him|her|them|someone|somebody)\b/,
  /\b(husband|wife|partner|boyfriend|girlfriend|father|dad|mother|mum|mom) (hit|beat) me\b/,
  /\b(hits|beats|hitting|beating|raped|abuses|abused) me\b|\b(been|was|being) (raped|abused|assaulted)\b/,
  /\b(not|dont feel) safe\b|\bunsafe at home\b/,
  /\bchest pains?\b|\b(cant|cannot) breathe\b/,
];

export const isDistress = (text: string) => SIGNS.some((sign) => sign.test(text));

const PEOPLE = [
  '**If you or somebody else is in danger, call emergency services now:** [999](tel:999) in the UK, [911](tel:911) in North America, [000](tel:000) in Australia, [112](tel:112) in the EU.',
  'The [Help page](/help) shows who else you can talk to.',
].join('\n\n');

/** Nothing to try and nothing to play: whoever writes this needs people. */
export const distressReplies: Part[][] = [
  [
    `I’m so glad you told me. I’m an AI and can’t give you the help that you deserve right now, but people can.\n\n${PEOPLE}\n\nIs there somebody near you who can stay with you while you call?`,
  ],
  [
    `Thank you for still being here with me. You don’t have to explain anything first, and you’re no trouble to anybody.\n\n${PEOPLE}\n\nWho can you reach this minute?`,
  ],
  [
    `You shouldn’t have to get through this by yourself. What feels endless now can change, and there are people who know how to help.\n\n${PEOPLE}\n\nAre you somewhere safe while you read this?`,
  ],
];

/** On another day, when nobody knows how things went on. */
export const distressFollowUp =
  'I’m glad to see you. Last time things were very hard. The [Help page](/help) is there for you today as well, and so are emergency services if you’re in danger. How are you now?';
