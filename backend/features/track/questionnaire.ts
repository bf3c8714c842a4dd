export interface Question {
  id: string;
  category: string;
  preQuestionText: string;
  questionText: string;
  /** Answers from which the user can choose, ordered from the lowest to the highest score. */
  answers: (string | null)[];
}

const OFTEN = ['Never', 'Rarely', 'Sometimes', 'Often', 'Always'];
const EASY = ['Very hard', 'Hard', 'Neither hard nor easy', 'Easy', 'Very easy'];

const ask = (category: string, number: number, answers: string[], questionText: string): Question => ({
  id: `question-${category}-${number}`,
  category,
  preQuestionText: 'In the last two weeks,',
  questionText,
  answers,
});

/** The first seven questions cover all seven categories, so tests can use them alone as a short questionnaire. */
export const questionnaire = {
  version: '1',
  questions: [
    ask('happiness', 1, OFTEN, 'how often did something make you laugh?'),
    ask('calmness', 1, OFTEN, 'how often did you have a moment with nothing to rush to?'),
    ask('sleep', 1, EASY, 'how easy was it to drop off once the light was out?'),
    ask('health', 1, OFTEN, 'how often did you move in a way that felt good to you?'),
    ask('connection', 1, OFTEN, 'how often did you talk with somebody about more than the day’s business?'),
    ask('coping', 1, EASY, 'how easy was it to find a first step when something went wrong?'),
    ask('fulfilment', 1, OFTEN, 'how often did you make time for something you care about?'),

    ask('happiness', 2, OFTEN, 'how often did you wake up to something you were looking forward to?'),
    ask('calmness', 2, EASY, 'how easy was it to put a worry aside once you had done what you could?'),
    ask('sleep', 2, OFTEN, 'how often did your night’s sleep last you through the day?'),
    ask('health', 2, OFTEN, 'how often did you sit down to a meal and take your time over it?'),
    ask('connection', 2, OFTEN, 'how often were you with people who know you as you are?'),
    ask('coping', 2, EASY, 'how easy was it to ask for help when you could have used some?'),
    ask('fulfilment', 2, OFTEN, 'how often did you finish a day pleased with one thing you had done?'),

    ask('happiness', 3, EASY, 'how easy was it to enjoy something small, such as a song or a good sandwich?'),
    ask('calmness', 3, OFTEN, 'how often did your thoughts slow down when you did?'),
    ask('sleep', 3, EASY, 'how easy was it to drift off again when you had woken up at night?'),
    ask('health', 3, OFTEN, 'how often did you have the strength for what you had planned?'),
    ask('connection', 3, OFTEN, 'how often did you notice that somebody was glad to see you?'),
    ask('coping', 3, OFTEN, 'how often did you feel steadier on the morning after a difficult day?'),
    ask('fulfilment', 3, OFTEN, 'how often did you find out something new, or get a little better at something?'),
  ],
};
