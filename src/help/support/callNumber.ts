import { logException } from '@/app/logging';
import { shieldFromQuickPress } from '@/app/navigation/quickPresses';
import { track } from '@/app/tracking';
import { links } from '@/platform/links';

export interface CalledService {
  /** Missing with a number that is known by itself. */
  serviceId?: string;
  serviceName?: string;
  countryCode: string | undefined;
}

/** Hands a number to the phone's dialler, just as it is written. */
export const callNumber = (contactNumber: string, service: CalledService) => {
  shieldFromQuickPress();
  track('help_service_contact_number_clicked', { contactNumber, ...service });
  links.open(`tel:${contactNumber}`).catch(logException);
};
