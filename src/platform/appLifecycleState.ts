import type { AppLifecycleState } from './contract';
import { createObservableValue } from './live';

const read = () => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active');

export const appLifecycleState: AppLifecycleState = createObservableValue(read, (set) =>
  globalThis.document?.addEventListener('visibilitychange', () => set(read())),
);
