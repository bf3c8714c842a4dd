import type { NavigatorScreenParams } from '@react-navigation/native';

import type { Properties } from '@/platform/contract';

export interface ToolParams {
  /** By its slug, as its category. */
  tool: string;
  category?: string;
  title?: string;
  analyticsProps?: Properties;
  backHandler?: () => void;
  /** From the link that opened the player, as the next. */
  referrer?: string;
  utm_medium?: string;
}

export interface TranscriptParams {
  title: string;
  /** HTML. */
  transcript: string;
  /** Tells the service how long somebody has read. */
  saveToolActivity: (seconds: number) => void;
  trackingProps?: Properties;
}

/** The screens of the player, with what each takes. */
export type ToolsPlayerParamList = {
  ToolsPlayerMain: ToolParams;
  DailyBoostRedirect: undefined;
  ToolsPlayerTranscript: TranscriptParams;
};

/** The screens above the tabs. */
export type ShortsAppParamList = {
  ToolsPlayer: NavigatorScreenParams<ToolsPlayerParamList>;
};
