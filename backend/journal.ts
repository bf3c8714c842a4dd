/** What a device sent. */
export type JournalEntry = RequestEntry;

export interface RequestEntry {
  kind: 'request';
  endpoint: Endpoint;
  /** Null for an operation without a name. */
  operation: string | null;
  variables: Record<string, unknown>;
  headers: Record<string, string | string[] | undefined>;
  /** The messages of the errors in the answer. None while it is under way. */
  errors: string[];
}

export type Endpoint = 'main' | 'gateway';
