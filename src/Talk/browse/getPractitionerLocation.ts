import type { Practitioner } from '../gateway/records';
import { listToStringWithCommas } from '../profileTexts/profileTexts';

/** The state says more than the city, since therapists are licensed by it. */
export const getPractitionerLocation = ({ city, state, country }: Pick<Practitioner, 'city' | 'state' | 'country'>) =>
  country?.name ? listToStringWithCommas([state || city, country.name]) : city || state || '';
