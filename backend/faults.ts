import type { Endpoint } from './journal';

/** What goes wrong, and with which requests; with all of them unless it says so. */
export interface Fault {
  operation?: string;
  endpoint?: Endpoint;
  /** How many requests it meets. Without it, all until it is taken back. */
  times?: number;
  /** Milliseconds that the answer takes longer. */
  slow?: number;
  /** Keeps the answer back until other faults take the place of these. */
  hold?: boolean;
  /** Answers with this HTTP status instead. */
  status?: number;
  /** Refuses with this message, and does nothing. */
  refusal?: string;
  /** Ends the connection in the middle of the answer. */
  cut?: boolean;
  /** Takes the person's token for an expired one. */
  refuseToken?: boolean;
  /** Whether it has met a request yet. */
  hasMet?: boolean;
}

/** What the world's faults do to this request. Each that meets it then counts one less. */
export const meetFaults = (faults: Fault[], operation: string | null, endpoint: Endpoint): Fault => {
  const met = faults.filter(
    (fault) =>
      fault.times !== 0 &&
      (fault.operation === undefined || fault.operation === operation) &&
      (fault.endpoint === undefined || fault.endpoint === endpoint),
  );
  for (const fault of met) {
    fault.hasMet = true;
    if (fault.times !== undefined) fault.times -= 1;
  }
  return Object.assign({}, ...met);
};
