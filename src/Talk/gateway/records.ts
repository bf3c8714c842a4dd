import type { ResultOf } from 'gql.tada';

import type { PRACTITIONER_FRAGMENT } from './practitionerDocuments';
import type { TALK_EVENT_REQUESTS_QUERY, TALK_EVENTS_QUERY } from './sessionDocuments';

export interface Connection<Node> {
  edges: readonly ({ node: Node | null } | null)[] | null;
}

type NodeOf<List> = List extends Connection<infer Node> ? Node : never;

/** The free time slots are included only if the query's variable `$includeTimes` is true. */
export type Practitioner = ResultOf<typeof PRACTITIONER_FRAGMENT>;
/** A booked session. */
export type TalkSession = NodeOf<ResultOf<typeof TALK_EVENTS_QUERY>['tevoliEvents']>;
/** A booking request to which the practitioner hasn't replied yet. */
export type TalkSessionRequest = NodeOf<ResultOf<typeof TALK_EVENT_REQUESTS_QUERY>['tevoliEventRequests']>;

/** `start` and `end` are ISO 8601 timestamps. */
export interface TimeSlot {
  start: string;
  end: string;
}

export const getConnectionNodes = <Node>(connection: Connection<Node> | null | undefined) =>
  connection?.edges?.flatMap((edge) => edge?.node ?? []) ?? [];

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

export const readTextField = (record: unknown, name: string): string | undefined => {
  const text = isRecord(record) ? record[name] : undefined;
  return typeof text === 'string' && text ? text : undefined;
};

export const getPhotoUrl = (photoUrls: unknown) => readTextField(Array.isArray(photoUrls) ? photoUrls[0] : null, 'url');

interface Named {
  firstName: string | null;
  lastName: string | null;
}

export const getFullName = ({ firstName, lastName }: Named) => [firstName, lastName].filter(Boolean).join(' ');
