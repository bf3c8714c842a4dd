import type { NavigatorScreenParams } from '@react-navigation/native';

import type { SeriesParamList } from '@/Series';

interface WayBack {
  backHandler?: () => void;
}

/** The screens of the Home tab, with what each takes. */
export type HomeParamList = {
  HomeIndex: undefined;
  Series: NavigatorScreenParams<SeriesParamList>;
  Favourites: WayBack | undefined;
  AllDownloads: WayBack | undefined;
};

/** The screens above the tabs. */
export type HomeAppParamList = {
  WellbeingFocusAreas: undefined;
};
