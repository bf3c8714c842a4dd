import { countryRequiresState } from './states';

type Attribute = { value: string | null } | null;

/** What is unset is undefined, as the gateway wants it. */
export interface StoredLocation {
  country?: string;
  state?: string;
  requiresState: boolean;
  /** Whether it is enough to find somebody who may treat the person there. */
  hasValidLocationData: boolean;
}

export const readLocation = (user?: { country: Attribute; state: Attribute } | null): StoredLocation => {
  const stored = user?.country?.value;
  const country = stored === '0' ? undefined : stored || undefined;
  const state = user?.state?.value || undefined;
  const requiresState = country !== undefined && countryRequiresState(country);
  const hasValidLocationData = country !== undefined && (!requiresState || state !== undefined);
  return { country, state, requiresState, hasValidLocationData };
};
