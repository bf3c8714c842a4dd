/*
 * Describes a weekend course in two parts, one for getting bored and one for seeing what follows,
 * and hands it to createCourse as a single literal. Reading, listening and a picture take turns,
 * and the text segments are short: 3 + 2 = 5 minutes on Saturday and 2 + 2 = 4 on Sunday. There
 * are no questions and no questionnaire segments, so the course begins straight away with a task.
 * Sunday’s texts look back at Saturday’s, which means that the two days can’t be swapped or read
 * alone without some rewriting.
 */
import { createCourse, createSegmentFromShort, createTextSegment, createImageSegment } from './course';

/**
 * The slug is worded differently from the constant: importers use weekendWithoutPlansCourse, while
 * the slug and the image file say a-weekend-with-nothing-on. Renaming one doesn’t rename the
 * others. Several lines depend on each other. “Two hours” stands in the description, a highlight
 * and the first step. The drawer that the unwanted list goes into comes from the third step, and
 * Monday’s “busy” repeats the first. “Did you choose the hammock?” answers the image segment’s
 * title, so the image must come right before it. Keep the paragraph about something heavy next to
 * the one about boredom, because it tells readers when not to sit it out.
 */
export const weekendWithoutPlansCourse = createCourse({
  slug: 'a-weekend-with-nothing-on',
  title: 'A weekend with nothing on',
  subtitle:
    'Doing nothing takes practice. Saturday is for getting bored, and Sunday is for finding out what comes after that.',
  description:
    'When did you last have an afternoon without a plan? Not one that was cancelled, but one that you kept free on purpose. This course needs a weekend, or a piece of one. If you have children, a parent to look after or a shift to work, take two hours and call them a weekend. There is very little to read. That’s the idea.',
  benefits: [
    'A break from being useful',
    'Time for your thoughts to wander, which is when some of the good ones come',
    'You find out what you feel like when nobody is asking',
  ],
  categoryId: 'category-relax',
  days: [
    {
      title: 'Saturday: get bored',
      highlights: ['Two hours that are taken', 'The itchy part', 'Ten minutes of hardly anything'],
      segments: [
        createTextSegment('Keep a space free', {
          icon: 'timer',
          minutes: 3,
          intro: 'Before anybody else fills it.',
          body: [
            {
              steps: [
                'Choose two hours today. Write “busy” into your calendar. You are.',
                'Tell the people you live with. Offer to swap: two hours for you, two for them.',
                'Put your phone into a drawer. If somebody may need you, turn up the ringer first.',
              ],
            },
            'Don’t plan what you’ll do. If you notice that you are making a list, it can go into the drawer too.',
          ],
        }),
        createTextSegment('The itchy part', {
          icon: 'reflection',
          minutes: 2,
          intro:
            'At first it’s nice. Then, after a quarter of an hour or so, it gets itchy. You remember the gutter. You could just quickly look something up.',
          body: [
            'That’s boredom, and it’s a door. Most of us turn round there. Stay on the mat for a while, and see who opens.',
            'If what comes isn’t boredom but something heavy, you don’t have to sit it out. Get up, ring somebody, go where there are people. This is meant to be a rest, and not a test.',
          ],
        }),
        createSegmentFromShort('Chimes on the porch', {
          short: 'chimes-on-the-porch',
          intro: 'Ten minutes, to show you how little has to happen.',
        }),
      ],
    },
    {
      title: 'Sunday: see what comes',
      highlights: ['A picture to wander about in', 'Follow your nose', 'A crumb for Monday'],
      segments: [
        createImageSegment('Where would you lie down?', 'a-weekend-with-nothing-on.webp'),
        createTextSegment('Follow your nose', {
          icon: 'mindfulness',
          minutes: 2,
          intro:
            'Did you choose the hammock? Nearly everybody does. Yesterday was for keeping still. Today you may do something, as long as it’s of no use.',
          body: [
            'Go out without deciding where, and take the road that looks nicer. Or stay in, and pick up the first thing that you’d like to touch: a pan, a pencil, the piano.',
            'There are two rules. You stop when you’ve had enough, and you don’t show it to anybody.',
          ],
        }),
        createSegmentFromShort('Down by the brook', {
          short: 'down-by-the-brook',
          intro: 'For the hour when Monday puts its head round the door.',
        }),
        createTextSegment('A crumb for Monday', {
          icon: 'smile',
          minutes: 2,
          intro: 'What did you end up doing? Was there a moment when you forgot the time?',
          body: [
            'Take a crumb of that into the week: ten minutes on a bench on Wednesday, with nothing in your hands. Write it into your calendar, and call it “busy”.',
          ],
        }),
      ],
    },
  ],
});
