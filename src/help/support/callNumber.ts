import { logException } from '@/app/logging';
import { outside } from '@/app/navigation/outside';
import { track } from '@/app/tracking';

export interface CalledService {
  /** Missing with a number that is known by itself. */
  serviceId?: string;
  serviceName?: string;
  countryCode: string | undefined;
}

/** Hands a number to the phone's dialler, just as it is written. */
export const callNumber = (contactNumber: string, service: CalledService) => {
  track('help_service_contact_number_clicked', { contactNumber, ...service });
  outside.openLink(`tel:${contactNumber}`).catch(logException);
};
