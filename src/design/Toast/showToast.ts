import { createListeners } from '@/platform/live';

interface ToastRequest {
  text: string;
  /** One without a layout of its own looks plain. */
  type?: 'success' | 'error' | 'info';
  position?: 'top' | 'bottom';
  /** If false, the toast stays until it's tapped or the next one comes. */
  autoHide?: boolean;
  /** In milliseconds. */
  visibilityTime?: number;
  onShow?: () => void;
  onHide?: () => void;
  onPress?: () => void;
}

export interface ShownToast extends ToastRequest {
  id: number;
  type: NonNullable<ToastRequest['type']>;
  position: NonNullable<ToastRequest['position']>;
  visibilityTime: number;
}

export const toasts = createListeners<ShownToast>();

let count = 0;

/** Shows a short message above every screen, in place of one that is still there. */
export const showToast = ({ type = 'success', position = 'top', visibilityTime = 2500, ...request }: ToastRequest) =>
  toasts.tell({ id: ++count, type, position, visibilityTime, ...request });
