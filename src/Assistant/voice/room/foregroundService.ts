import { logException } from '@/app/logging';
import { foregroundService } from '@/platform/foregroundService';

const tags = { product: 'qiro', feature: 'qiro-voice', component: 'ForegroundService', platform: 'android' };

export const setupVoiceForegroundService = () =>
  foregroundService.onError(() => logException(new Error('Foreground service error occurred'), { tags }));

/** Keeps a voice call running while the app is in the background. */
export const startVoiceForegroundService = (title: string, message: string) =>
  foregroundService
    .start({
      id: 3456,
      title,
      message,
      icon: 'tevoli_white_transparent',
      importance: 'low',
      vibration: false,
      visibility: 'public',
      serviceType: 'microphone',
      ongoing: true,
    })
    .catch((error: unknown) => logException(error, { tags: { ...tags, action: 'start' }, extra: { title, message } }));

export const stopVoiceForegroundService = () =>
  foregroundService.stop().catch((error: unknown) => logException(error, { tags: { ...tags, action: 'stop' } }));
