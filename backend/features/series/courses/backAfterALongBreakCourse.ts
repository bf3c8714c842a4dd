/*
 * Writes out a two-day course about returning to work as nested data and hands it to
 * `createCourse`. Each day holds three segments: two texts written here, then one that refers to a
 * short by its key and adds only a title and an intro. The segment helpers are called inside the
 * argument, so they have all run before `createCourse` starts. That happens while the module
 * loads, which means importers receive one finished object and have nothing to call.
 */
import { createCourse, createSegmentFromShort, createTextSegment } from './course';

/**
 * `picture: null` and `isNotAnonymised: true` also stand in this course's entry in courses.ts, as
 * do the title and subtitle, so a change to one of them belongs in both places. The days can't be
 * swapped: the first is for the time before the return, the second looks back on the first week.
 * Highlights are typed by hand and follow the order of the segments, so a new or moved segment
 * doesn't update them. In a body, `points` holds items that stand side by side, while `steps`
 * holds a sequence: notice the sign, drop something, then tell somebody.
 */
export const backAfterALongBreakCourse = createCourse({
  slug: 'back-after-a-long-break',
  title: 'Back after a long break',
  subtitle:
    'After an illness, a baby or a year away, even the coffee machine has changed. Two days to arrive at your own pace.',
  description:
    'Coming back is a job of its own, and it rarely gets a line in the calendar. You may be glad, nervous, behind with the news and out of practice at sitting still, all before ten o’clock. The first session is for the days before you start, the second for the end of your first week.',
  benefits: [
    'A first day with fewer surprises',
    'Something to say when people ask how you are',
    'A plan for when it’s too much, made before it is',
  ],
  picture: null,
  categoryId: 'category-work',
  isNotAnonymised: true,
  days: [
    {
      title: 'Before you go back',
      highlights: ['One call that makes day one easier', 'Your answer to “How are you?”', 'Something for your nerves'],
      segments: [
        createTextSegment('One call before day one', {
          icon: 'chat-square',
          minutes: 4,
          intro:
            'Most first-day trouble is small: no login, no desk, and everybody in a meeting. You can ask about all of it beforehand.',
          body: [
            'Ring or write to your manager a week ahead. You could ask:',
            {
              points: [
                'What are the two or three things that matter in my first fortnight?',
                'Who will be there on the first morning?',
                'Could I start with shorter days, or from home now and then?',
              ],
            },
            'After an illness you may have a right to changes that make work possible, such as other hours or a different chair. Your doctor or occupational health can help you to say what you need. What you tell your colleagues about your health is up to you.',
          ],
        }),
        createTextSegment('“How are you?”, in two versions', {
          icon: 'pencil',
          minutes: 3,
          intro: 'You will be asked thirty times before lunch. Decide now how much you want to tell, and to whom.',
          body: [
            {
              points: [
                '<strong>For the corridor:</strong> one friendly sentence that closes the door again. “Good to be back. What have I missed?”',
                '<strong>For the two people you trust:</strong> the real one.',
              ],
            },
            'If somebody asks too much, you can say: “I’d rather not go into it, but thank you for asking.” That is a full answer.',
          ],
        }),
        createSegmentFromShort('For the ten minutes before', {
          short: 'the-ten-minutes-before',
          intro:
            'Keep this for the bus or the car park on your first morning. Listen to a bit of it now, so that it’s an old friend by then.',
        }),
      ],
    },
    {
      title: 'After the first week',
      highlights: ['What was easier than you feared?', 'A plan for too much', 'Leaving on time'],
      segments: [
        createTextSegment('Two lists', {
          icon: 'journal',
          minutes: 4,
          intro: 'You have been back for a few days. Take a pen before the weekend blurs it all.',
          body: [
            'On the left, write what was easier than you had feared. On the right, what was harder.',
            'It’s tempting to start on the right. Do the left first. It may be longer than it feels.',
            'Now take the top line on the right. Is it something to learn, something to ask for, or something that needs time? If it’s something to ask for, whom will you ask, and on which day?',
          ],
        }),
        createTextSegment('A plan for too much', {
          icon: 'thinking',
          minutes: 3,
          intro:
            'Energy comes back in a zigzag. One bad Wednesday doesn’t mean that you returned too early. Three in a row are worth a conversation.',
          body: [
            {
              steps: [
                'My first sign that it’s getting too much is … (bad sleep, snapping at people, skipping lunch)',
                'Then I’ll drop …',
                'And I’ll tell …',
              ],
            },
            'Fill in the gaps, and keep the note where you will find it. If things get worse rather than better, see your doctor, or <a href="/talk">talk to somebody here</a>, in confidence.',
          ],
        }),
        createSegmentFromShort('Home time', {
          short: 'home-time',
          intro: 'People who come back often stay late, to prove that they are back. You are. Here is the bell.',
        }),
      ],
    },
  ],
});
