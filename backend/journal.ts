import type { IncomingHttpHeaders } from 'node:http';

/** What a device sent. */
export type JournalEntry = RequestEntry | EventEntry | PersonEntry | ReportEntry | DeviceEntry;

export interface RequestEntry {
  kind: 'request';
  endpoint: Endpoint;
  /** Null for an operation without a name. */
  operation: string | null;
  variables: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  /** The messages of the errors in the answer. None while it is under way. */
  errors: string[];
}

/** What analytics were told that somebody did. */
export interface EventEntry {
  kind: 'event';
  name: string;
  properties: Record<string, unknown>;
}

/** What analytics were told of a person. */
export interface PersonEntry {
  kind: 'person';
  id: string;
  traits: Record<string, unknown>;
}

/** What the crash reporter was told. */
export interface ReportEntry {
  kind: 'report';
  level: string;
  message: string;
  tags: Record<string, string>;
  extra: Record<string, unknown>;
  user: Record<string, unknown> | null;
}

/** What a browser was asked for that only a phone has. */
export interface DeviceEntry {
  kind: 'device';
  facility: string;
  call: string;
  details: unknown[];
}

/** The services whose requests are written down. A feature declares its own beside them. */
export interface Endpoints {
  main: true;
  gateway: true;
}

export type Endpoint = keyof Endpoints;
