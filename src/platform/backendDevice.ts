import { backendOrigin } from '@/env/backendOrigin';

import { createListeners } from './live';

/** What a browser lacks is told to the local back end, where a test can read it. */
export const tellBackend = async (facility: string, call: string, ...details: readonly unknown[]): Promise<void> => {
  // A phone's own services take no time from what the app is doing.
  await new Promise((resolve) => setTimeout(resolve));
  await fetch(`${backendOrigin}/device`, {
    method: 'POST',
    body: JSON.stringify({ facility, call, details }),
  }).catch(() => undefined);
};

/** What the back end sends to this device. */
export type BackendEvent =
  | { kind: 'push'; message: { messageId?: string; notification?: { title?: string; body?: string } } }
  | { kind: 'push-token'; token: string }
  | { kind: 'signature-refused'; error: { error_code: string; reason: string } };

const listeners = createListeners<BackendEvent>();

let isConnected = false;

const connect = () => {
  const socket = new WebSocket(`${backendOrigin.replace(/^http/, 'ws')}/device`);
  socket.onmessage = ({ data }) => listeners.tell(JSON.parse(String(data)));
  socket.onclose = () => setTimeout(connect, 5000);
};

export const onBackendEvent = (listener: (event: BackendEvent) => void) => {
  if (!isConnected && typeof WebSocket !== 'undefined') {
    isConnected = true;
    connect();
  }
  return listeners.add(listener);
};
