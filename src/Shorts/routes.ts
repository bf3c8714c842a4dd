import type { NavigatorScreenParams } from '@react-navigation/native';

import type { Properties } from '@/platform/contract';

interface ToolParams {
  /** By its slug, as its category. */
  tool: string;
  category?: string;
  title?: string;
  analyticsProps?: Properties;
  backHandler?: () => void;
}

/** The screens of the player, with what each takes. */
export type ToolsPlayerParamList = {
  ToolsPlayerMain: ToolParams;
  DailyBoostRedirect: undefined;
  ToolsPlayerTranscript: object;
};

/** The screens above the tabs. */
export type ShortsAppParamList = {
  ToolsPlayer: NavigatorScreenParams<ToolsPlayerParamList>;
};
