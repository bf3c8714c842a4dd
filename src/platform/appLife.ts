import type { AppLife } from './contract';
import { createLive } from './live';

const read = () => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active');

export const appLife: AppLife = createLive(read, (set) =>
  globalThis.document?.addEventListener('visibilitychange', () => set(read())),
);
