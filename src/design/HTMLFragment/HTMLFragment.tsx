import { ErrorBoundary } from '@/app/navigation/ErrorBoundary';
import { lazyScreen } from '@/app/navigation/lazyScreen';

import { Later } from '../Later';
import { PlainText } from './PlainText';
import type { HTMLFragmentProps } from './types';

const PlainTextMeanwhile = (props: HTMLFragmentProps) => (
  <Later>
    <PlainText {...props} />
  </Later>
);

const RenderedHTML = lazyScreen(() => import('./RenderedHTML'), PlainTextMeanwhile);

/** What can't be drawn can still be read, and never takes its screen along. The next text gets a chance of its own. */
const GuardedHTML = (props: HTMLFragmentProps) => (
  <ErrorBoundary fallback={<PlainText {...props} />} key={props.html}>
    <RenderedHTML {...props} />
  </ErrorBoundary>
);

/** Draws a small piece of HTML from the server as native text. */
export const HTMLFragment = Object.assign(GuardedHTML, { load: RenderedHTML.load });
