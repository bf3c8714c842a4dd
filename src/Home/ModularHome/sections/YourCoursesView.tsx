import type { ResultOf } from 'gql.tada';

import { ExploreRouteName, RouteName } from '@/app/navigation/routeNames';
import { USER_COURSES_QUERY } from '@/Explore';
import { useTranslation } from '@/localisation';

import {
  createWayBackFromExplore,
  type HomeNavigation,
  type ModularHomeNavigationHandlers,
} from '../navigationHandlers';
import { AppLink } from '../pieces/AppLink';
import { CarouselSection } from './CarouselSection';

interface YourCoursesViewProps {
  courses: ResultOf<typeof USER_COURSES_QUERY>['getUserCourses'] | undefined;
  assetToken: string | null | undefined;
  isLoading: boolean;
  hasErrored: boolean;
  refetch: () => Promise<unknown>;
  navigation: HomeNavigation;
  onNavigateCourseItem: ModularHomeNavigationHandlers['onNavigateSeriesItem'];
}

export const YourCoursesView = ({
  courses,
  assetToken,
  isLoading,
  hasErrored,
  refetch,
  navigation,
  onNavigateCourseItem,
}: YourCoursesViewProps) => {
  const { t } = useTranslation('homepage');

  const openAll = () =>
    navigation.navigate(RouteName.Explore, {
      screen: ExploreRouteName.AllCourses,
      initial: false,
      params: { backHandler: createWayBackFromExplore(navigation) },
    });

  const getFace = () => {
    if (hasErrored) return 'error';
    return isLoading ? 'placeholder' : 'content';
  };

  return (
    <CarouselSection
      assetToken={assetToken}
      content={courses?.edges?.flatMap((edge) => edge?.node ?? []) ?? []}
      isKnownEmpty={courses?.edges?.length === 0}
      onNavigateSeriesItem={(series) => onNavigateCourseItem(series, 'homepage-your-courses')}
      states={{ show: getFace(), onRetry: () => void refetch() }}
      testID="your-courses-container"
      title={t('your_courses_section.title')}
    >
      {courses?.pageInfo?.hasNextPage && (
        <AppLink onPress={openAll} text={t('your_courses_section.link_button.text')} />
      )}
    </CarouselSection>
  );
};
