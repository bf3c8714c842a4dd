import type { NavigatorScreenParams } from '@react-navigation/native';

import type { SeriesParamList } from '@/Series';

export type YourCoursesParamList = {
  AllCoursesInProgress: undefined;
  AllCoursesCompleted: undefined;
};

export type ExploreParamList = {
  Index: undefined;
  Search: undefined;
  /** `category` is a slug. */
  Category: { category: string; backHandler?: () => void };
  Series: NavigatorScreenParams<SeriesParamList>;
  AllCourses: NavigatorScreenParams<YourCoursesParamList> | { backHandler: () => void } | undefined;
};
