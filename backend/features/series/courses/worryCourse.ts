/*
 * Assembles a five-day course that gives worry a fixed appointment, and adds two sets of questions
 * to it. One set is framed by the questionnaire segments that open the first day and close the
 * last. The other is a separate impact questionnaire with fixed options. The days build on each
 * other: the reader sets a time, writes lists, sorts them with the worry tree, uses both at night,
 * and at the end checks which worries came true. A later day therefore makes little sense without
 * the earlier ones, although each is only an entry in the same array.
 */
import {
  createQuestionnaireSegment,
  createCourse,
  createSegmentFromShort,
  createTextSegment,
  createImageSegment,
} from './course';

/**
 * Impact ids are nested by prefix: impact-noticed-sleep belongs to impact-noticed, and the
 * questionnaire’s own id is “impact-” plus the slug. Keep labels and ids apart, so that a label
 * can be reworded while its id stays. The version is a string, not a number. Some figures recur
 * and must change together. Fifteen minutes is in the subtitle, the description and the three
 * appointment segments with minutes: 15. Half past four is in the first day’s quote and the fourth
 * day’s steps. The calendar entry covers five days because days has five entries. The tree image
 * must precede “Two branches”, which asks its question.
 */
export const worryCourse = createCourse({
  slug: 'an-appointment-with-worry',
  title: 'An appointment with worry',
  subtitle:
    'Anxiety likes to call at bedtime. Give it a chair and fifteen minutes in the afternoon, and keep the night for sleep.',
  description:
    'You can’t forbid yourself to worry. Try not to think of a blue elephant, and there he is. But you can give worry office hours. The idea comes from cognitive behavioural therapy, and it has been around for forty years: fifteen minutes a day, always at the same time, with a pen. At first it will feel odd. Do it anyway, and see how it is on the fifth day.',
  benefits: [
    'Many people find that worries take up less of their day once they have a fixed time',
    'You learn to tell the worries that need doing something about from those that don’t',
    'Something to say to a worry that turns up at midnight',
  ],
  categoryId: 'category-overcome',
  questions: [
    { text: 'I can put a worry aside and come back to it later.', ends: ['Not at all', 'Easily'] },
    { text: 'I get through an evening without going over the same thing again and again.', ends: ['Never', 'Always'] },
    { text: 'When something worries me, I can tell whether there is anything to be done.', ends: ['Never', 'Always'] },
    { text: 'I trust myself to cope if something does go wrong.', ends: ['Not at all', 'Completely'] },
  ],
  impactQuestionnaire: {
    id: 'impact-an-appointment-with-worry',
    version: '1',
    questions: [
      {
        id: 'impact-helped',
        text: 'How much has this course helped you with what brought you here?',
        options: [
          { id: 'impact-helped-a-lot', label: 'A lot' },
          { id: 'impact-helped-somewhat', label: 'Somewhat' },
          { id: 'impact-helped-a-little', label: 'A little' },
          { id: 'impact-helped-not-at-all', label: 'Not at all' },
        ],
      },
      {
        id: 'impact-noticed',
        text: 'Where do you notice a difference most?',
        options: [
          { id: 'impact-noticed-sleep', label: 'In how I sleep' },
          { id: 'impact-noticed-work', label: 'At work' },
          { id: 'impact-noticed-people', label: 'With the people around me' },
          { id: 'impact-noticed-alone', label: 'When I’m on my own' },
          { id: 'impact-noticed-nowhere', label: 'I haven’t noticed any yet' },
        ],
      },
      {
        id: 'impact-next',
        text: 'Will you keep your appointment with worry?',
        options: [
          { id: 'impact-next-daily', label: 'Yes, every day' },
          { id: 'impact-next-sometimes', label: 'When I need it' },
          { id: 'impact-next-no', label: 'No, it isn’t for me' },
        ],
      },
    ],
  },
  days: [
    {
      title: 'Make the appointment',
      highlights: ['Why “stop worrying” doesn’t work', 'A time, a chair and a pen', 'Three minutes of sighing'],
      segments: [
        createQuestionnaireSegment('Before you start'),
        createTextSegment('Why “stop worrying” doesn’t work', {
          icon: 'thinking',
          minutes: 2,
          intro: 'Worry means well. It’s a guard dog that barks at burglars, the postman and the moon.',
          body: [
            'Shout at it, and it barks louder. Feed it all day, and it never leaves your side. What it can learn is a time and a place.',
            'So you’ll make an appointment: fifteen minutes in the afternoon, the same each day. When a worry comes earlier, write down one word for it and say:',
            { quote: 'Not now. At half past four you’ll have all my attention.' },
            'You aren’t pushing it away. You are keeping it for later, and you keep your word.',
          ],
        }),
        createTextSegment('A time, a chair and a pen', {
          icon: 'pencil',
          minutes: 2,
          body: [
            {
              points: [
                '<strong>The time.</strong> Late afternoon is good. The last two hours before bed aren’t.',
                '<strong>The chair.</strong> Not your bed, and not your favourite armchair. That would be a pity.',
                '<strong>The pen.</strong> On paper, worries stand still. In your head they run in circles.',
              ],
            },
            'Write the appointment into your calendar for the next five days. You can call it “Dentist”.',
          ],
        }),
        createSegmentFromShort('When the time is up', {
          short: 'when-worry-is-loud',
          intro:
            'End each appointment with something for your body. Here are three minutes of sighing. Try them out today.',
        }),
      ],
    },
    {
      title: 'Write them down',
      highlights: ['Your first fifteen minutes', 'From “what if” to “what then”', 'Closing the notebook'],
      segments: [
        createTextSegment('What if, and what then?', {
          icon: 'journal',
          minutes: 15,
          intro: 'It’s time. Sit down on your chair, set an alarm for fifteen minutes, and let them in.',
          body: [
            'Write down what worries you, one line for each. Most will begin with “what if”. Choose the loudest, and answer it as if it were a real question:',
            {
              points: [
                'What would I do on that day? And on the day after?',
                'Who would help me?',
                'What have I got through before that was a bit like it?',
              ],
            },
            'You needn’t come to a happy end. You only go one step further than the place where worry usually turns round and starts again.',
            'When the alarm rings, put down the pen, in the middle of a sentence if need be.',
          ],
        }),
        createTextSegment('If you ran out of worries', {
          icon: 'smile',
          minutes: 1,
          intro:
            'It happens. They looked like a crowd, and after six minutes there were four of them, one in three hats.',
          body: ['Stay on the chair until the time is up. Being bored by your worries is a good sign.'],
        }),
        createSegmentFromShort('Close the notebook', {
          short: 'unclench',
          intro: 'Worry likes to sit in the jaw, the shoulders and the belly as well. Tighten them, and let go.',
        }),
      ],
    },
    {
      title: 'Can I do something about it?',
      highlights: ['A tree with two branches', 'The first small step', 'Letting the others be'],
      segments: [
        createImageSegment('The worry tree', 'worry-tree.webp'),
        createTextSegment('Two branches', {
          icon: 'reflection',
          minutes: 15,
          intro:
            'Take your last list along to today’s appointment. Ask of each worry what the tree asks: can I do something about it?',
          body: [
            '<strong>Yes.</strong> Then it’s a task in disguise. What is the first small step? If you can take it now, take it. If not, write down the day when you will, and let the worry go until then.',
            '<strong>No.</strong> Then more thinking won’t make it safer. Tell yourself so, kindly: “I can’t know this yet.” And turn to something that needs your hands or your eyes.',
            'With some it’s hard to say. Give those a week, and ask them again.',
          ],
        }),
        createSegmentFromShort('Five things you can see', {
          short: 'five-things-you-can-see',
          intro: 'For the branch that says no: when there is nothing to be done, come back to where you are.',
        }),
      ],
    },
    {
      title: 'When it calls at night',
      highlights: ['What to say at the door', 'A longer breath out', 'Today’s fifteen minutes'],
      segments: [
        createTextSegment('What to say at the door', {
          icon: 'chat-square',
          minutes: 3,
          intro: 'By now it knows your office hours. It will still ring at midnight, to see whether you mean them.',
          body: [
            'Keep a pad and a pencil beside your bed. When a worry comes:',
            {
              steps: [
                'Write down one word for it, in the dark if you can.',
                'Say: “I’ve got you. Half past four.”',
                'Turn over.',
              ],
            },
            'You may have to do this several times. The method isn’t failing then. That <em>is</em> the method.',
            'Tomorrow, read what you wrote. How big is it by daylight?',
          ],
        }),
        createSegmentFromShort('Four in, six out', {
          short: 'let-the-day-go',
          intro:
            'Many people find it calming to breathe out for longer than they breathe in. Learn it now, so that you have it at midnight.',
        }),
        createTextSegment('Today’s appointment', {
          icon: 'timer',
          minutes: 15,
          intro: 'Fifteen minutes, the same chair. You know how it goes.',
          body: [
            {
              steps: ['Write them down.', 'Send each one up the tree.', 'Put down the pen when the time is up.'],
            },
            'If it’s hard to begin, start with: “What I’d rather not write is …”',
          ],
        }),
      ],
    },
    {
      title: 'Keep the chair',
      highlights: ['Which of them came true?', 'When worry needs more than a chair', 'What has changed?'],
      segments: [
        createTextSegment('Which of them came true?', {
          icon: 'journal',
          minutes: 4,
          intro: 'Take out all your lists from these days.',
          body: [
            'Mark each worry: it didn’t happen, it happened and I coped, it happened and was hard, or I don’t know yet.',
            'When people with a lot of anxiety kept such lists for a study, most of what they had feared never came. Yours may look different, and some worries are well founded. If one did come true, what did you do on that day? Write that down as well. It’s the part that worry forgets to mention.',
          ],
        }),
        createTextSegment('When worry needs more than a chair', {
          icon: 'chat-square',
          minutes: 2,
          intro:
            'If worry is there on most days, if it keeps you from things that matter to you, or if you have panic attacks, you deserve more than an app.',
          body: [
            'Anxiety can be treated, and treatment helps many people. Your doctor is a good place to start, and <a href="/talk">so is a talk with one of our practitioners</a>.',
            'If your thoughts turn to harming yourself, please don’t make an appointment with them. <a href="/help">Talk to somebody now</a>, and if you are in danger, call your local emergency number.',
          ],
        }),
        createSegmentFromShort('A kinder voice', {
          short: 'a-kinder-voice',
          intro:
            'You have listened to your worries every day. Here are five minutes for the one who did the listening.',
        }),
        createQuestionnaireSegment('What has changed?'),
      ],
    },
  ],
});
