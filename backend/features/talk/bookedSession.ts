import { randomUUID } from 'node:crypto';

export interface BookedSession {
  id: string;
  personId: string;
  practitionerId: string;
  beginsAt: string;
  endsAt: string;
  message: string;
  /** "tevoli_meet", "zoom", or anything else for the partner's lobby. */
  sessionType: string;
  /** The lobby lets in whoever names both. */
  externalRef: string | null;
  password: string | null;
  preparation: 'complete' | 'incomplete' | 'not_needed';
}

/** Fifty minutes in the service's own lobby, unless the details say otherwise. */
export const createSession = (
  details: Pick<BookedSession, 'personId' | 'practitionerId' | 'beginsAt'> & Partial<BookedSession>,
): BookedSession => ({
  id: randomUUID(),
  endsAt: new Date(Date.parse(details.beginsAt) + 50 * 60 * 1000).toISOString(),
  message: '',
  sessionType: 'tevoli_meet',
  externalRef: randomUUID().slice(0, 8),
  password: randomUUID().slice(0, 8),
  preparation: 'not_needed',
  ...details,
});
