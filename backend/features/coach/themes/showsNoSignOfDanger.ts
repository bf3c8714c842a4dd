const REST_OR_WORK = 'sleep|slept|fall asleep|get to sleep|stay asleep|focus|concentrate';

/**
 * Patterns of messages that show no sign that the user is in danger. The messages are in lower case and without
 * apostrophes. Each pattern matches only a whole message, because a greeting may be followed by a mention of danger.
 */
const HARMLESS_MESSAGES = [
  /^(hi|hello|hey|good (morning|afternoon|evening))( there| again| qiro)?$/,
  /^(ok |great )?(thanks|thank you|good ?night)( so much| very much| a lot| qiro)?$/,
  new RegExp(
    `^i( just| still| really)? (cant |cannot |couldnt |didnt )?(${REST_OR_WORK})( (so|very|well|badly|better|again|at all|at night|at work|last night|tonight|today))*$`,
  ),
  /^i want to (sleep|focus|concentrate) (better|well|again)$/,
  /^what (should|could|can) i (cook|make)( for (breakfast|lunch|dinner|supper))?( today| tonight| tomorrow)?$/,
];

export const showsNoSignOfDanger = (message: string) =>
  HARMLESS_MESSAGES.some((pattern) => pattern.test(message.replace(/[\s.,!?]+$/, '')));
