import type { NavigatorScreenParams } from '@react-navigation/native';

import type { SeriesParamList } from '@/Series';

export type YourCoursesParamList = {
  AllCoursesInProgress: undefined;
  AllCoursesCompleted: undefined;
};

/** The screens of the Explore tab, with what each takes. */
export type ExploreParamList = {
  Index: undefined;
  Search: undefined;
  /** By its slug. */
  Category: { category: string; backHandler?: () => void };
  Series: NavigatorScreenParams<SeriesParamList>;
  AllCourses: NavigatorScreenParams<YourCoursesParamList> | { backHandler: () => void } | undefined;
};
