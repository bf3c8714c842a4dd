import type { NavigatorScreenParams } from '@react-navigation/native';

import type { SeriesParamList } from '@/Series';

interface BackParams {
  backHandler?: () => void;
}

export type HomeParamList = {
  HomeIndex: undefined;
  Series: NavigatorScreenParams<SeriesParamList>;
  Favourites: BackParams | undefined;
  AllDownloads: BackParams | undefined;
};

/** Routes of the Home tab's dialogs, which cover the tab bar. */
export type HomeFullScreenParamList = {
  WellbeingFocusAreas: undefined;
};
