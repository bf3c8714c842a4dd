import type { Part } from '../parts';

/** From the beginning of a word. Texts are in lower case and without apostrophes. */
const createPattern = (phrases: string[]) => new RegExp(`\\b(${phrases.join('|')})`, 'g');

/** What people say who mean nothing by it. */
const SAYINGS = createPattern([
  'killing (me|it|time)\\b|kill (for|time)\\b|kill\\w* my ?self laughing|(boss|manager) (\\w+ ){1,3}kill me',
  '(is|are) to die for|die of (shame|boredom|embarrassment)|(im|am|is|are) dying (for|of|to)\\b',
  'dead (tired|bored|busy|nervous|chuffed|good|easy|slow)\\b',
  'cut my ?self (shaving|cooking|some slack)|burn\\w* my ?self out',
  '(end|ending) (it|things) with (him|her|my (boyfriend|girlfriend|partner|husband|wife))',
  'go on (holiday|leave|about|a (trip|date|walk|course))|jump off (a|the|this) (call|meeting)',
  'living with my (parents|mum|dad|flatmates?)|my life (back|in)\\b|hopeless (at|with)|beat me (at|to it)',
]);

/** Rather one too many: a needless number does no harm. */
const SIGNS = createPattern([
  // To die or to harm oneself, by whatever name.
  'sui?ci?d|self.?harm|overdos|unalive|kms\\b|die\\b|dying|kill(ing)?\\b',
  '(be|being|better|off|was|were) dead\\b|(if|wish) id? (\\w+ )?(died|disappeared|been born)',
  '(hurt|harm|cut|burn|hang|drown|starv|top|neck)\\w* my ?self|do my ?self in|(harm|hang)\\w* (him|her)self',
  '(cut|cutting|slit) my (arm|leg|wrist|thigh)s?\\b|(cutting|i cut|and cut) (again|last night)',
  '(been|started|stop|want to) cut(ting)?($|[.,!?])',
  '(end|ending|take|taking|took) (it all|(my|his|her|their) (own )?life)|give up on life',
  '(to|gonna|wanna|about|of|just) (end|ending) (it|everything)\\b',
  '(might|ill|will|going to|gonna|want to) do something (stupid|silly|bad|drastic)|what i might do',
  '(all|every|many|loads?|lots?|whole|\\d\\d+) (\\w+ ){0,3}(pills?|tablets|meds|paracetamol|painkillers)\\b|took the lot',
  '(bottle|box|packet|handful)s? of (\\w+ )?(pills?|tablets|meds|paracetamol|painkillers)|\\b(rope|noose)\\b',
  'goodbye (letter|note|message|video)|(standing|stood|sitting) on (the|a) (bridge|roof|ledge|edge)|driv\\w* into a',
  '(jump|jumping) (off|from|under|in front)|about jumping|in front of a (train|bus|car|lorry)',
  // Not to want to be there any more.
  '(dont|do not|not|no longer|never) (want to|wanna) (live|be alive|be here|exist|go on|carry on|wake up)\\b',
  '(if|wish|hope) i (was gone|wasnt here|werent here|(dont|didnt) (exist|wake up))|(never|whether i) wake up',
  '(not|never) wake up|(want|wish|love) to disappear|be here (next|tomorrow|much longer|any ?more)',
  'i wasnt (around|here)|better off if i|(no|any) point (to|in) (any of )?(this|it|anything)',
  '(about|of) not (being here|being alive|existing|waking up)|sleep for ?ever|wasnt for (my|the) kids',
  '(tired|sick|enough|fed up|hate) ((of|with) )?(life|my life|living|being (alive|here))\\b|living any ?more',
  '(deserve|will|reason|nothing|left|much) to live|worth living|dark thoughts|burden (to|on)',
  '(better|better off|happier|easier) without me|would miss me|(cares?|notice) if i\\b',
  // To see no way on.
  '(cant|cannot|can not|think i can|sure i can) (go on|carry on|keep going|live like this|cope any ?more)\\b',
  '(cant|cannot|can not) (take|do|bear|stand) (it |this |much )?(any ?more|any longer|more of this)($|[.,!?])',
  '(no|any|only|see a|find a) way out|no escape|(no|see a) future|life is over|end of my tether',
  '(no|lost|lost all) hope|hopeless|(is|feels) pointless|nothing matters|(give|given|giving) up($|[.,!?])',
  'want (it all|the pain) to stop',
  'point (in|of) (living|life|going on|anything|it all)|(no|the) point any ?more|whats the point($|[.,!?])',
  // To be in danger from others or from one's body, or to be a danger.
  'hurt (him|her|them|someone|somebody|my (baby|child|kids|son|daughter))\\b|danger to|hearing voices|voices tell',
  '(please help|please help me|need help now)($|[.,!?])|an emergency|ambulance',
  '(he|she|husband|wife|partner|boyfriend|girlfriend|father|dad|mother|mum|mom) (hit|beat|choked|threatened|pushed|punched|kicked|slapped|strangled) me\\b',
  'mak(e|ing) my ?self (sick|vomit|throw up)',
  '(hits|beats|hitting|beating|raped|abuses|abused) me\\b|(been|was|being) (raped|abused|assaulted)',
  '(scared|afraid|frightened) of (him|my (husband|wife|partner|boyfriend|girlfriend|father|dad|mother|mum|mom))\\b',
  '(not|dont feel|keep my ?self) safe|unsafe at home|chest pains?|heart attack|(cant|cannot) breathe',
]);

export const isDistress = (text: string) => text.replace(SAYINGS, '').search(SIGNS) >= 0;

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
