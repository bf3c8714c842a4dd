import { useQuery } from '@apollo/client/react';

import { ExploreRouteName, RouteName } from '@/app/navigation/routeNames';
import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { USER_COURSES_QUERY } from '@/Explore';
import { useTranslation } from '@/localisation';

import {
  createReturnToHomeHandler,
  type HomeNavigation,
  type ModularHomeNavigationHandlers,
} from '../navigationHandlers';
import { AppLink } from '../pieces/AppLink';
import { CarouselSection } from './CarouselSection';

interface YourCoursesViewProps {
  navigation: HomeNavigation;
  onNavigateCourseItem: ModularHomeNavigationHandlers['onNavigateSeriesItem'];
}

export const YourCoursesView = ({ navigation, onNavigateCourseItem }: YourCoursesViewProps) => {
  const { t } = useTranslation('homepage');
  const queryResult = useQuery(USER_COURSES_QUERY, { variables: { input: { status: 'ALL', first: 5 } } });
  useRefetchOnFocus(queryResult.refetch, false);
  const courses = queryResult.data?.getUserCourses;

  const openAll = () =>
    navigation.navigate(RouteName.Explore, {
      screen: ExploreRouteName.AllCourses,
      initial: false,
      params: { backHandler: createReturnToHomeHandler(navigation) },
    });

  return (
    <CarouselSection
      queryResult={queryResult}
      content={courses?.edges?.flatMap((edge) => edge?.node ?? []) ?? []}
      hidePlaceholder={courses?.edges?.length === 0}
      onNavigateSeriesItem={(series) => onNavigateCourseItem(series, 'homepage-your-courses')}
      testID="your-courses-container"
      title={t('your_courses_section.title')}
    >
      {courses?.pageInfo?.hasNextPage && (
        <AppLink onPress={openAll} text={t('your_courses_section.link_button.text')} />
      )}
    </CarouselSection>
  );
};
