import type { Endpoint } from './journal';

/** What goes wrong, and with which requests; with all of them unless it says so. */
export interface Fault {
  operation?: string;
  endpoint?: Endpoint;
  /** How many requests it meets. Without it, all until it is taken back. */
  times?: number;
  /** Milliseconds that the answer takes longer. */
  slow?: number;
  /** Answers with this HTTP status instead. */
  status?: number;
  /** Ends the connection in the middle of the answer. */
  cut?: boolean;
  /** Takes the person's token for an expired one. */
  refuseToken?: boolean;
}

/** The faults that meet this request, which then count one less. */
export const meetFaults = (faults: Set<Fault>, operation: string | null, endpoint: Endpoint): Fault => {
  const met = [...faults].filter(
    (fault) =>
      (fault.operation === undefined || fault.operation === operation) &&
      (fault.endpoint === undefined || fault.endpoint === endpoint),
  );
  for (const fault of met) {
    if (fault.times !== undefined && --fault.times <= 0) faults.delete(fault);
  }
  return Object.assign({}, ...met);
};
