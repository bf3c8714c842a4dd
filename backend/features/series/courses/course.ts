import { extname } from 'node:path';

import { shorts } from '../../media/library';

/** What the service calls a series: a few days, one after the other. */
export interface Course {
  id: string;
  slug: string;
  title: string;
  subtitle: string;
  description: string;
  benefits: [string, string, string];
  /** Lies with those of the shorts. */
  picture: string | null;
  categoryId: string;
  /** The employer can follow who completes it. */
  isNotAnonymised: boolean;
  /** In any order, as are their segments: `orderNo` counts. */
  days: CourseDay[];
  /** Asked on the first day and again at the end. */
  questions: RatingQuestion[];
  impactQuestionnaire: ImpactQuestionnaire | null;
}

export interface CourseDay {
  id: string;
  orderNo: number;
  title: string;
  highlights: string[];
  hasReminder: boolean;
  segments: Segment[];
}

export interface Segment {
  id: string;
  orderNo: number;
  title: string;
  kind: 'audio' | 'image' | 'questionnaire' | 'text' | 'video';
  icon: string;
  seconds: number;
  /** In HTML, as are the body and the transcript. */
  intro: string;
  body: string;
  transcript: string;
  /** A file that lies with those of the shorts. */
  media: string | null;
}

export interface RatingQuestion {
  id: string;
  text: string;
  /** What the lowest and the highest answer mean. */
  ends: [string, string];
}

export interface ImpactQuestionnaire {
  id: string;
  version: string;
  questions: { id: string; text: string; options: { id: string; label: string }[] }[];
}

type ToldSegment = Omit<Segment, 'id' | 'orderNo'>;

/** A paragraph, or lines that belong together. */
type Block = string | { steps: string[] } | { points: string[] } | { quote: string };

const toItems = (lines: string[]) => lines.map((line) => `<li>${line}</li>`).join('');

const toHtml = (block: Block) => {
  if (typeof block === 'string') return `<p>${block}</p>`;
  if ('quote' in block) return `<blockquote>${block.quote}</blockquote>`;
  return 'steps' in block ? `<ol>${toItems(block.steps)}</ol>` : `<ul>${toItems(block.points)}</ul>`;
};

const ordinary = { intro: '', body: '', transcript: '', media: null };

interface ToldText {
  icon: string;
  /** What reading it takes, and doing what it says. */
  minutes: number;
  intro?: string;
  /** A text is HTML already. */
  body: Block[] | string;
}

export const read = (title: string, { icon, minutes, intro, body }: ToldText): ToldSegment => ({
  ...ordinary,
  title,
  kind: 'text',
  icon,
  seconds: minutes * 60,
  intro: intro ? toHtml(intro) : '',
  body: typeof body === 'string' ? body : body.map(toHtml).join(''),
});

/** The sound or the video of a short, which brings its transcript. */
export const play = (title: string, { short: slug, intro }: { short: string; intro: string }): ToldSegment => {
  const short = shorts.find((one) => one.slug === slug);
  if (!short) throw new Error(`No short has the slug ${slug}.`);
  const { media, seconds, transcript } = short;
  const kind = extname(media) === '.mp4' ? 'video' : 'audio';
  return {
    ...ordinary,
    title,
    kind,
    icon: kind === 'video' ? 'video' : 'headphones',
    seconds,
    intro: toHtml(intro),
    transcript: transcript.map(toHtml).join(''),
    media,
  };
};

export const show = (title: string, media: string): ToldSegment => ({
  ...ordinary,
  title,
  kind: 'image',
  icon: 'eye',
  seconds: 60,
  media,
});

export const ask = (title: string): ToldSegment => ({
  ...ordinary,
  title,
  kind: 'questionnaire',
  icon: 'questions',
  seconds: 120,
});

/** Numbers them with gaps and puts the first one last, so that nobody relies on their places. */
const scatter = <Item>(items: Item[]) => {
  const numbered = items.map((item, index) => ({ ...item, orderNo: 10 * (index + 1) }));
  return [...numbered.slice(1), ...numbered.slice(0, 1)];
};

type ToldCourse = Pick<Course, 'slug' | 'title' | 'subtitle' | 'description' | 'benefits' | 'categoryId'> &
  Partial<Pick<Course, 'picture' | 'isNotAnonymised' | 'impactQuestionnaire'>> & {
    hasReminders?: boolean;
    questions?: Omit<RatingQuestion, 'id'>[];
    days: (Pick<CourseDay, 'title' | 'highlights'> & { segments: ToldSegment[] })[];
  };

/** Adds to a course what is so for most, unless it says otherwise. */
export const describeCourse = ({ days, hasReminders = true, questions = [], ...course }: ToldCourse): Course => ({
  id: `course-${course.slug}`,
  picture: `${course.slug}.webp`,
  isNotAnonymised: false,
  impactQuestionnaire: null,
  ...course,
  questions: questions.map((question, index) => ({ id: `question-${course.slug}-${index + 1}`, ...question })),
  days: scatter(
    days.map((day, dayIndex) => ({
      ...day,
      id: `day-${course.slug}-${dayIndex + 1}`,
      hasReminder: hasReminders,
      segments: scatter(
        day.segments.map((segment, index) => ({
          ...segment,
          id: `segment-${course.slug}-${dayIndex + 1}-${index + 1}`,
        })),
      ),
    })),
  ),
});
