/*
 * Defines a three-day course that leads up to one message: choosing a person, writing and sending,
 * then dealing with the answer or the silence. Every day has three segments, a mix of texts
 * written in place and shorts referred to by key, and the array order is the order of the story.
 * The helpers turn these into segments while the module loads, and `createCourse` receives them
 * inside its argument, so the exported course is complete as soon as it can be imported.
 */
import { createCourse, createSegmentFromShort, createTextSegment } from './course';

/**
 * The numbers in the texts hang together: day one asks for three names, day two writes to one of
 * them, and 3 − 1 leaves the “Two more names” of day three. Asking for four names would mean
 * changing the later title and highlight too. Day one ends with a question whose answer is kept
 * for the next session, and its highlight says “No message yet”, so the writing must not move
 * forward. Segment titles belong to this course and can differ from the short's key, as with “Two
 * cups on a table” for 'someone-you-are-glad-of'. Curly apostrophes let the single-quoted strings
 * do without escapes.
 */
export const callAnOldFriendCourse = createCourse({
  slug: 'call-an-old-friend',
  title: 'Call an old friend',
  subtitle:
    'You have been meaning to for months, and perhaps so have they. Three days, one message, no apologies needed.',
  description:
    'Many friendships never end. They get put down somewhere, like reading glasses, and then it has been four years. When researchers asked people to get in touch again, those who heard from them were gladder than the senders had expected. By the third day you will have sent one message. Whatever comes back, you will have done something friendly.',
  benefits: [
    'Feeling close to others is good for body and mind',
    'The first message is the hardest, and you won’t write it alone',
    'You may make somebody’s Tuesday',
  ],
  categoryId: 'category-grow',
  days: [
    {
      title: 'Who comes to mind?',
      highlights: ['Two cups on a table', 'Three names', 'No message yet'],
      segments: [
        createSegmentFromShort('Two cups on a table', {
          short: 'someone-you-are-glad-of',
          intro: 'Let somebody turn up. They may be from school, from an old job, or from two streets away.',
        }),
        createTextSegment('Three names', {
          icon: 'journal',
          minutes: 3,
          intro: 'Write down three people you have lost touch with and would like to hear laugh again.',
          body: [
            'Beside each name, write one thing that only the two of you would remember. The bus that never came. The terrible tent.',
            'Which of them made you smile? Begin there, and not with the one you feel guiltiest about.',
            'And leave out anybody who treated you badly. You can miss somebody and still not let them back in.',
          ],
        }),
        createTextSegment('What would you think?', {
          icon: 'thinking',
          minutes: 2,
          intro: 'They’ll find it odd. They’ll think I want something. They won’t remember me.',
          body: [
            'Now turn it round. If that person wrote to you today, out of the blue, what would <em>you</em> think?',
            'Keep your answer until the next session. You needn’t write anything yet.',
          ],
        }),
      ],
    },
    {
      title: 'Three lines',
      highlights: ['A message that is easy to answer', 'One more minute', 'Something to do while you wait'],
      segments: [
        createTextSegment('Write three lines', {
          icon: 'pencil',
          minutes: 5,
          intro:
            'A long message is a present with a bill inside: they will feel that they owe you one. Three lines are light.',
          body: [
            {
              steps: [
                '<strong>What made you think of them.</strong> “I saw a terrible tent today.”',
                '<strong>Something warm.</strong> “It made me miss you.”',
                '<strong>A small door.</strong> “How are you? Two words will do.”',
              ],
            },
            'You can leave out “Sorry that it’s been so long”. It has been just as long for them, and now they would have to say sorry too.',
          ],
        }),
        createSegmentFromShort('Before you press send', {
          short: 'before-you-press-send',
          intro:
            'One more minute for it. Then send it, or let it lie until the morning. Both are fine. Next month isn’t.',
        }),
        createTextSegment('Now put the phone away', {
          icon: 'smile',
          minutes: 1,
          intro: 'You have done your part.',
          body: [
            'People answer when the children are in bed, when they have found the right words, or in March.',
            'Do something with your hands for the next half-hour. Choose something noisy, so that you can’t hear the phone.',
          ],
        }),
      ],
    },
    {
      title: 'Whatever comes back',
      highlights: ['If they have answered', 'If they haven’t', 'Two more names'],
      segments: [
        createTextSegment('If they have answered, and if they haven’t', {
          icon: 'chat-square',
          minutes: 3,
          body: [
            '<strong>They have.</strong> Lovely. Suggest something small with a day in it: “Shall I ring you on Sunday, while I cook?” A short call soon is better than a grand weekend never.',
            '<strong>They haven’t.</strong> That hurts a little, and it tells you very little. They may have a new number, or a hard year. You could try once more in a few weeks. After that, let it rest. It was still a kind thing to do.',
          ],
        }),
        createSegmentFromShort('Hand on heart', {
          short: 'hand-on-heart',
          intro:
            'Old friends bring old times with them, and those can be sweet and sad at once. Here are three minutes for that.',
        }),
        createTextSegment('Two more names', {
          icon: 'trophy',
          minutes: 2,
          intro:
            'They are still on your list, and you don’t need a course for them: three lines, when something makes you think of them.',
          body: [
            'And if nobody came to mind for the list? You aren’t the only one. Many people feel lonely, also in full offices. Small things that come round every week can help, such as the same class or the same bench. In the meantime, <a href="/talk">here is somebody to talk to</a>.',
          ],
        }),
      ],
    },
  ],
});
