/*
 * Puts together a three-day course of back exercises that moves from a chair to a wall and then
 * out of the front door. Text, short and image segments are created first and passed in day by
 * day, and `createCourse` turns the whole into the exported value as the module loads. One text
 * body isn't written here but comes ready from `whereToWalkHtml`, so its wording has to be changed
 * in that module. The image segment takes just a title and a file name, without the options object
 * that the other segments get.
 */
import { createCourse, createSegmentFromShort, createTextSegment, createImageSegment } from './course';
import { whereToWalkHtml } from './whereToWalkHtml';

/**
 * The warning signs come before the first exercise on purpose of order: a reader meets them before
 * moving, so keep that segment ahead of the three moves. Some texts count on others. The last
 * segment speaks of three moves for the chair and three for the wall, which are the two `steps`
 * lists of three items each; a fourth item would make that sentence wrong, and for the chair also
 * the segment title and a highlight. “Now without the wall” needs the wall exercises right before
 * it. Day one has four segments but three highlights, so the two lists needn't be equally long.
 */
export const beNiceToYourBackCourse = createCourse({
  slug: 'be-nice-to-your-back',
  title: 'Be nice to your back',
  subtitle: 'It has carried you through every meeting so far. Three days of small thanks, with a chair and a wall.',
  description:
    'Most backs hurt at some time, and most of that gets better by itself. What backs seem to like best is to be moved, gently and often, by somebody who isn’t afraid of them. You need a steady chair without wheels, a free bit of wall and ordinary clothes. A mild stretch is fine. A sharp pain is a reason to stop.',
  benefits: [
    'Moving often can ease a stiff back, and help to keep it from getting stiff',
    'Exercises that fit between two emails',
    'You know which pains can wait, and which can’t',
  ],
  categoryId: 'category-body',
  days: [
    {
      title: 'The chair',
      highlights: ['Why there is no perfect posture', 'When a back needs a doctor', 'Three moves without getting up'],
      segments: [
        createTextSegment('Your best posture is the next one', {
          icon: 'smile',
          minutes: 2,
          intro: 'You may slouch. You may also sit like a ballet dancer. Just don’t do either for three hours.',
          body: [
            'For years we were told to sit up straight. But nobody has found the one position that keeps every back happy. What backs mind is staying in any of them for too long.',
            'So give yours a reason to move. Put your glass on the far side of the room. Stand up for phone calls. Use the printer that nobody likes because of the stairs.',
          ],
        }),
        createTextSegment('When a back needs a doctor', {
          icon: 'chat-square',
          minutes: 1,
          intro: 'This is rare, and worth a minute all the same.',
          body: [
            'Get medical help <strong>straight away</strong> if, along with the pain, you feel numb between your legs, have new trouble with your bladder, your bowels or sex, or your legs turn weak or numb. The same goes for pain after a bad fall or accident, and for pain in your chest.',
            'Ask your doctor for an urgent appointment if you also have a fever, are losing weight without trying, or the pain is worse at night. And go if it hasn’t got better after a few weeks.',
          ],
        }),
        createTextSegment('Three moves without getting up', {
          icon: 'timer',
          minutes: 4,
          intro:
            'Sit on the front half of your chair, feet flat on the floor. Do each of these five times, as slowly as you breathe.',
          body: [
            {
              steps: [
                '<strong>Cat on a chair.</strong> Hands on your knees. Round your back and look at your belly. Then lift your chest and look ahead.',
                '<strong>Who’s there?</strong> Turn to the right as if somebody had called you, one hand on the back of the chair. Then to the left.',
                '<strong>Pick up a pencil.</strong> Let your head, arms and back sink down towards the floor, as far as you like. Come up slowly, head last.',
              ],
            },
            'If bending makes you dizzy, leave the pencil where it is.',
          ],
        }),
        createSegmentFromShort('Drop your shoulders', {
          short: 'drop-your-shoulders',
          intro: 'Your back’s upstairs neighbours. They have had a long day too.',
        }),
      ],
    },
    {
      title: 'The wall',
      highlights: ['Something to lean on', 'Arms like a snow angel', 'Two minutes with music'],
      segments: [
        createTextSegment('Something to lean on', {
          icon: 'timer',
          minutes: 4,
          intro: 'Walls are patient. Find a free one, and take off your socks if the floor is slippery.',
          body: [
            {
              steps: [
                '<strong>Push the house.</strong> Face the wall, hands on it at the height of your shoulders. Bend your elbows, come closer, and push yourself away. Ten times.',
                '<strong>Snow angel.</strong> Turn round and lean your back against it, feet a step in front. Slide your arms up and down, as far as is comfortable. Eight times.',
                '<strong>Nearly a chair.</strong> Stay there and slide down a little, as if you were going to sit. Three breaths, and up again. Three times.',
              ],
            },
          ],
        }),
        createSegmentFromShort('Reach up, come down', {
          short: 'reach-up-come-down',
          intro: 'Now without the wall. The notes tell you when.',
        }),
        createImageSegment('Lean back, and look at the tops of the trees', 'wind-in-the-pines.webp'),
      ],
    },
    {
      title: 'The front door',
      highlights: ['An exercise that you know already', 'Ten minutes around the block', 'A plan that fits on a note'],
      segments: [
        createTextSegment('You have been practising since you were one', {
          icon: 'mindfulness',
          minutes: 3,
          intro: 'If walking came in a box, it would cost a fortune.',
          body: whereToWalkHtml,
        }),
        createSegmentFromShort('A walk around the block', {
          short: 'a-walk-around-the-block',
          intro: 'Put on your shoes and take this with you.',
        }),
        createTextSegment('Tie it to something', {
          icon: 'pencil',
          minutes: 2,
          intro: 'You now have three moves for the chair, three for the wall, and a door. Choose one that you liked.',
          body: [
            'When will you do it? “Every day” is a wish. “While the coffee runs through” is a plan.',
            { quote: 'When I …, my back gets its …' },
            'Write that on a note and stick it where you will see it. Your back says thank you. It isn’t good with words.',
          ],
        }),
      ],
    },
  ],
});
