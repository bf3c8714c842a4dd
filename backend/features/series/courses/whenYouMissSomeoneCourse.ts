/*
 * Sets up a course on grief in three days that may lie as far apart as the reader needs. It moves
 * from a short without words, through texts and a picture, to practical help for difficult dates
 * and for times when grief gets too heavy. Each day ends quietly, the first with a very small list
 * of things to do and the other two with a short to listen to. The segments are made by the
 * helpers from the course module while createCourse’s argument is evaluated, so their order in the
 * code is the order in which they stand in each day.
 */
import { createCourse, createSegmentFromShort, createTextSegment, createImageSegment } from './course';

/**
 * Of the courses here, only this one sets hasReminders, and false fits the subtitle’s promise that
 * there is no timetable. In the last day two links must not be swapped: /talk is for grief that
 * stays as hard as it was, /help for thoughts of ending one’s life, with the emergency number
 * beside it. The closing short starts with “That was a lot”, so it belongs after that text. It
 * uses down-by-the-brook, as the weekend course does, under its own title and intro, so a change
 * to that short has to suit both. “All of this is grief” explains the two lines of the image
 * before it.
 */
export const whenYouMissSomeoneCourse = createCourse({
  slug: 'when-you-miss-someone',
  title: 'When you miss someone',
  subtitle: 'Grief keeps no timetable, so this has none either. Three gentle days, as far apart as you need them.',
  description:
    'Somebody has died, or gone, or is still here and no longer the same. Nothing in this course will make that right. There are a few things in it that have helped other people to get through a day. Take those you like, and leave the rest. You can stop in the middle of a sentence. It will be here if you come back.',
  benefits: [
    'Company for the hours when it’s quiet',
    'Ways to keep somebody close and still go to work on Monday',
    'You know when to ask for more help, and where',
  ],
  categoryId: 'category-overcome',
  hasReminders: false,
  days: [
    {
      title: 'There is no right way',
      highlights: ['A hand to hold', 'What grief can look like', 'Today, only today'],
      segments: [
        createSegmentFromShort('Before any words', {
          short: 'hand-on-heart',
          intro: 'Put a hand where it feels good. That’s all there is to do for three minutes.',
        }),
        createImageSegment('How we think it goes, and how it goes', 'two-lines.webp'),
        createTextSegment('All of this is grief', {
          icon: 'reflection',
          minutes: 2,
          intro:
            'There are two lines in the picture. One leads straight from very sad to better. The other looks as if a child had drawn it. That’s the real one.',
          body: [
            'You may cry in the supermarket. You may feel nothing at all, and find that worse. You may be angry with the doctors, with yourself, or with the one who left. You may be relieved. You may laugh at the funeral.',
            'None of this says how much you loved them.',
            'There are no stages that you have to go through, and you can’t be late.',
          ],
        }),
        createTextSegment('Today, only today', {
          icon: 'mindfulness',
          minutes: 1,
          body: [
            {
              points: [
                'Drink something. Eat something, even if it’s only toast.',
                'Go outside for five minutes, or open a window.',
                'Let one person do one thing for you.',
              ],
            },
            'At the moment, that is a full day’s work.',
          ],
        }),
      ],
    },
    {
      title: 'Keep something',
      highlights: ['A letter that needs no stamp', 'Putting it down for a while', 'An evening by the fire'],
      segments: [
        createTextSegment('A letter that needs no stamp', {
          icon: 'pencil',
          minutes: 10,
          intro: 'You can miss somebody and go on talking to them. A great many people do.',
          body: [
            'Write to them, if you feel like it. Begin anywhere:',
            {
              points: [
                'You’d have laughed about …',
                'What I never told you was …',
                'I still have your …',
                'Today I needed you when …',
              ],
            },
            'If it hurts too much, write the date and one line. If you would rather not write at all, cook something that they liked.',
          ],
        }),
        createTextSegment('Putting it down for a while', {
          icon: 'timer',
          minutes: 2,
          intro:
            'People who grieve go to and fro. For an hour they are with the one they miss, and then they sort out the car insurance.',
          body: [
            'Both belong to it. So you may put it down. You may watch something silly, and enjoy it.',
            'That isn’t forgetting. It’s how people carry something heavy for a long way: every now and then they change hands.',
          ],
        }),
        createSegmentFromShort('The last of the fire', {
          short: 'the-last-of-the-fire',
          intro: 'For the evening. You can leave it on while you do something else.',
        }),
      ],
    },
    {
      title: 'The days that lie in wait',
      highlights: ['Birthdays and other ambushes', 'What you can say to others', 'When it gets too heavy'],
      segments: [
        createTextSegment('Birthdays and other ambushes', {
          icon: 'journal',
          minutes: 4,
          intro: 'Some days you can see coming, and the week before can be worse than the day.',
          body: [
            {
              steps: [
                'Write down the next difficult date.',
                'Decide on one thing that you’ll do for them: a candle, a walk, their awful favourite song.',
                'Decide who will know. “Sunday would have been her birthday. Could you ring me at six?”',
                'Allow yourself to change all of it on the day.',
              ],
            },
            'Other ambushes come out of a coat pocket, or the radio. There is no plan for those. Stop where you are, hold on to something, and let the wave go through.',
          ],
        }),
        createTextSegment('What you can say to others', {
          icon: 'chat-square',
          minutes: 2,
          intro:
            'People are afraid of saying the wrong thing, so they say nothing, or “Let me know if you need anything”. If you have the strength, you can make it easier for them.',
          body: [
            {
              points: [
                '“You can say his name. I like to hear it.”',
                '“I don’t want to talk today, but stay for a bit.”',
                '“You could bring soup.”',
              ],
            },
          ],
        }),
        createTextSegment('When it gets too heavy', {
          icon: 'thinking',
          minutes: 2,
          intro:
            'Grief isn’t an illness, and most people get through it with time and with each other. Some need more, and that is no weakness.',
          body: [
            'Please ask for help if you can’t look after yourself or your children, if you drink to get through the evening, or if after many months each day is still as hard as the first. <a href="/talk">There are people who know about this</a>.',
            'Some people wish that they were dead too. If you think about ending your life, <a href="/help">talk to somebody now</a>, and if you are in danger, call your local emergency number.',
          ],
        }),
        createSegmentFromShort('Somewhere to sit', {
          short: 'down-by-the-brook',
          intro: 'That was a lot. Here is some water to sit beside. Come back to any of this whenever you want.',
        }),
      ],
    },
  ],
});
