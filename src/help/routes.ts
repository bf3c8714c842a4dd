import type { Properties } from '@/platform/contract';

/** The support services are a tab, and a screen above the tabs too. */
export type SupportServicesParams =
  | {
      /** Whether another screen sent the person here, which the way back then leaves out. */
      redirect?: boolean;
    }
  | undefined;

/** The screens above the tabs, with what each takes. */
export type HelpAppParamList = {
  Help: undefined;
  HelpContentFolder: { id: string; title?: string; analyticsProps?: Properties };
  TevoliHelp: SupportServicesParams;
  HelpEapService: { id: string };
  HelpEapServiceContacts: { serviceId: string; serviceName: string; userCurrentLocation: string | undefined };
};
