import { CDN_BASE_URL } from '@/env';
import type { AudioTrack } from '@/platform/contract';
import { device } from '@/platform/device';

import logo from '../../../assets/icon.png';

export const ErrorStates = {
  NO_SOURCE: 'no source was provided',
  PLAYBACK_FAILED: 'playback failed',
} as const;

export type ErrorStates = (typeof ErrorStates)[keyof typeof ErrorStates];

export const parseMediaURI = (address: string) => address.trim().replace(/\s/g, '+');

export const getAudioPlayerTrack = (address: string, title: string): AudioTrack => ({
  artist: 'Tevoli',
  artwork: logo,
  url: parseMediaURI(address),
  id: device.createUuid(),
  title,
});

/** If the track has no audio file, its URL is empty or ends with "null". */
export const hasAudioFile = ({ url }: AudioTrack) => url !== '' && url.split(CDN_BASE_URL).at(-1) !== 'null';
