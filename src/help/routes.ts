import type { Properties } from '@/platform/contract';

/** The screens above the tabs, with what each takes. */
export type HelpAppParamList = {
  Help: undefined;
  HelpContentFolder: { id: string; title?: string; analyticsProps?: Properties };
  TevoliHelp: undefined;
  HelpEapService: { id: string };
  HelpEapServiceContacts: { serviceId: string; serviceName: string; userCurrentLocation: string | undefined };
};
