/*
 * Builds a three-session course for people who sleep by day, and exports it as one finished
 * object. The whole of it is content passed to a single createCourse call, which runs once, when
 * the module is first loaded. Arguments are evaluated first, so the segment helpers run from top
 * to bottom, and createCourse then receives their results inside the days array. An error thrown
 * by any helper would therefore make the import fail, not just one session. No state is kept
 * between the calls. What ties the sessions together is the wording, which often leans on what
 * came just before.
 */
import { createCourse, createSegmentFromShort, createTextSegment, createImageSegment } from './course';

/**
 * An entry in days is a session and not a calendar day, since the description asks for one between
 * shifts. Order matters inside a session: “Be that house” begins with “In the picture”, so the
 * image segment has to stay ahead of it. The same goes for body, where “If not:” leads into the
 * list of points that follows. A text segment may go without an intro, as the last one does.
 * Shorts get no minutes here, yet the first session’s highlight promises five for its short, so
 * check that line when you exchange it. The text segments add up to 2 + 2 + 4 + 3 + 2 = 13
 * minutes.
 */
export const sleepAfterANightShiftCourse = createCourse({
  slug: 'sleep-after-a-night-shift',
  title: 'Sleep after a night shift',
  subtitle:
    'You come home as the street gets up. How to make a night out of a morning, and still have something of the day.',
  description:
    'Most advice about sleep was written for people who work by day. You need some of your own. Your body clock can’t be talked into loving nights, but light, timing and a good sign on the door do more than you might think. Take one session between shifts, whenever that is for you.',
  benefits: [
    'A safer way home',
    'A bedroom that passes for night at ten in the morning',
    'A little more of the day for the people and things you like',
  ],
  categoryId: 'category-sleep',
  days: [
    {
      title: 'The way home',
      highlights: ['Getting home safely comes first', 'Keeping the morning away', 'Five minutes between work and bed'],
      segments: [
        createTextSegment('First of all, get home', {
          icon: 'chat-square',
          minutes: 2,
          intro:
            'The way home may be the riskiest part of a night shift. Sleepy driving feels like tired driving, until it doesn’t.',
          body: [
            'Before you set off, ask yourself whether you would let somebody you love drive in your state. If not:',
            {
              points: [
                'Take a nap of fifteen or twenty minutes first, and some more minutes to wake up properly.',
                'Share a car, take the bus, or ask whether your employer pays for a taxi.',
                'If your eyes close or you can’t remember the last mile, stop somewhere safe. An open window and loud music don’t help for long.',
              ],
            },
          ],
        }),
        createTextSegment('Keep the morning away', {
          icon: 'eye',
          minutes: 2,
          intro:
            'Morning light is the strongest “good morning” that your body knows. You would like it to keep its voice down.',
          body: [
            'If somebody else does the driving, wear sunglasses or a cap on the way. Not at the wheel, though: there you need every bit of wakefulness that you can get.',
            'At home, go straight to the quiet part. The post, the dishes and the news will still be there at four.',
          ],
        }),
        createSegmentFromShort('Between work and bed', {
          short: 'six-breaths-a-minute',
          intro:
            'A night at work can leave you tired and wound up at once. Sit on the edge of the bath or the bed, and let your breath slow down first.',
        }),
      ],
    },
    {
      title: 'Make it night',
      highlights: ['Dark, cool, quiet and known about', 'A sign for the door', 'Rain, in any weather'],
      segments: [
        createImageSegment('Find the house that is asleep', 'sleep-after-a-night-shift.webp'),
        createTextSegment('Be that house', {
          icon: 'pencil',
          minutes: 4,
          intro:
            'In the picture the whole street is up, except for one house behind closed shutters. Here is how it’s done.',
          body: [
            {
              points: [
                '<strong>Dark.</strong> Blackout blinds, foil and tape, or an eye mask. If you can read in there, it’s still morning.',
                '<strong>Cool.</strong> Days are warmer than nights. Take a thinner cover than you think.',
                '<strong>Quiet.</strong> Earplugs, or an even sound that covers the bin lorry.',
                '<strong>Known about.</strong> Send your shifts to the people who might ring or knock. Let only one of them through to your phone.',
              ],
            },
            'Now write the sign for your door. “Night worker asleep” is fine. “It is 3 a.m. in here” gets more respect.',
          ],
        }),
        createSegmentFromShort('Rain, in any weather', {
          short: 'near-and-far',
          intro:
            'Steady rain covers the small noises that wake us. Listen for a while, and see whether you would like it behind your next sleep.',
        }),
      ],
    },
    {
      title: 'Something of the day',
      highlights: ['Sleep in two parts', 'One thing to look forward to', 'When nights don’t agree with you'],
      segments: [
        createTextSegment('Sleep may come in two parts', {
          icon: 'timer',
          minutes: 3,
          intro: 'By day many people wake up after four or five hours, and that’s that.',
          body: [
            'Don’t fight it. Get up, have some of your day, and sleep again for an hour or more before work.',
            'Before your <em>first</em> night, lie down in the late afternoon, even if you only doze. Keep coffee for the first half of the shift, or it will still be up when you go to bed.',
            'After your <em>last</em> one, sleep for a few hours in the morning, then get up, and go to bed in the evening with everybody else. You will feel wobbly. It passes sooner that way.',
          ],
        }),
        createSegmentFromShort('What would make today good?', {
          short: 'what-would-make-today-good',
          intro:
            'When you work at night, the nice part of the day is easily lost, because everything else comes first. Choose it now.',
        }),
        createTextSegment('When nights don’t agree with you', {
          icon: 'thinking',
          minutes: 2,
          body: [
            'Some people never get used to nights, and not for lack of trying. Tell your doctor or occupational health if you sleep badly on your days off too, if your mood has gone down, or if you nod off at work or at the wheel.',
            'Tell them as well if you are pregnant, have diabetes, epilepsy or heart trouble, or take medicine at fixed times. Night work can get in the way of those, and something can often be arranged.',
          ],
        }),
      ],
    },
  ],
});
