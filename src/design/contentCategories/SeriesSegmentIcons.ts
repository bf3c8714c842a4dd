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
import { createTable } from './createTable';

/** By the icon key of a segment. */
export const SeriesSegmentIcons = createTable({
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
