import { logException } from '@/app/logging';
import { externalPages } from '@/app/navigation/externalPages';
import { track } from '@/app/tracking';

export interface PhonedSupportService {
  /** Missing if the phone number belongs to no particular service. */
  serviceId?: string;
  serviceName?: string;
  countryCode: string | undefined;
}

export const callNumber = (contactNumber: string, service: PhonedSupportService) => {
  track('help_service_contact_number_clicked', { contactNumber, ...service });
  externalPages.openLink(`tel:${contactNumber}`).catch(logException);
};
