import type { AnalyticsProperties } from '@/platform/contract';

/** Route parameters of the help screens that cover the tab bar. */
export type HelpFullScreenParamList = {
  Help: undefined;
  HelpContentFolder: { id: string; title?: string; analyticsProps?: AnalyticsProperties };
  TevoliHelp: undefined;
  HelpEapService: { id: string };
  HelpEapServiceContacts: { serviceId: string; serviceName: string; userCurrentLocation: string | undefined };
};
