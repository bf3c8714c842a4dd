import {
  Eye,
  Headphones,
  Journal,
  Mindfulness,
  Pencil,
  Question,
  Reflection,
  Speech,
  Thinking,
  Timer,
  Trophy,
  Video,
  Welcome,
} from '../icons';
import { withoutPrototype } from './withoutPrototype';

/** Icons of the segments of a course, such as a video or an exercise. The keys are icon names from the server. */
export const SeriesSegmentIcons = withoutPrototype({
  'chat-square': Speech,
  eye: Eye,
  headphones: Headphones,
  journal: Journal,
  mindfulness: Mindfulness,
  questions: Question,
  reflection: Reflection,
  smile: Welcome,
  pencil: Pencil,
  thinking: Thinking,
  timer: Timer,
  trophy: Trophy,
  video: Video,
});
