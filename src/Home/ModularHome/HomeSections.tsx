import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/app/featureFlags';
import { hasFeedbackSurveys } from '@/Assistant';
import { USER_COURSES_QUERY } from '@/Explore';
import { getUserLocale } from '@/localisation';
import { useUserEntitlements } from '@/Services/entitlements';
import { getServiceErrors } from '@/state/errors';

import { createModularHomeNavigationHandlers, type HomeNavigation } from './navigationHandlers';
import { QiroSection, type QiroSectionProps } from './QiroSection';
import { DailyBoostView } from './sections/dailyContent/DailyBoostView';
import { DAILY_CONTENT_QUERY } from './sections/dailyContent/dailyContentQuery';
import { QuoteCard } from './sections/dailyContent/QuoteCard';
import { FavouritesView } from './sections/FavouritesView';
import { ManagersView } from './sections/managers/ManagersView';
import { ToolsForYourDayView } from './sections/toolsForYourDay/ToolsForYourDayView';
import { YourCoursesView } from './sections/YourCoursesView';
import { ShareFeedbackButton } from './ShareFeedbackButton';
import { useRefetchDataIfStale } from './useRefetchDataIfStale';
import { userDateTimeISOFormat } from './userDateTime';

const queryOptions = { errorPolicy: 'all', notifyOnNetworkStatusChange: true } as const;

/** Each loads and fails by itself, but for the coach's. */
export const HomeSections = (qiroProps: QiroSectionProps) => {
  const navigation = useNavigation<HomeNavigation>();
  const { onNavigateSeriesItem, onNavigateToolItem, onNavigateExploreCategory } = useMemo(
    () => createModularHomeNavigationHandlers(navigation),
    [navigation],
  );
  const { qiro } = useUserEntitlements().entitlements;
  const areQuotesShown = useFeatureFlag('show-quotes-for-locales-mobile').includes(getUserLocale());

  const daily = useQuery(DAILY_CONTENT_QUERY, {
    ...queryOptions,
    variables: { userLocalDateTime: userDateTimeISOFormat },
  });
  useRefetchDataIfStale(daily.refetch, userDateTimeISOFormat);
  const courses = useQuery(USER_COURSES_QUERY, { ...queryOptions, variables: { input: { status: 'ALL', first: 5 } } });

  // A refetch that finds no connection takes the data away.
  const dailyData = daily.data ?? daily.previousData;
  const coursesData = courses.data ?? courses.previousData;
  const boost = dailyData?.dailyBoostShort;
  const quote = dailyData?.dailyQuote?.quote;

  return (
    <View style={styles.sections}>
      <ToolsForYourDayView
        navigation={navigation}
        onNavigateToolItem={onNavigateToolItem}
        userDateTimeISOFormat={userDateTimeISOFormat}
      />
      {qiro && <QiroSection {...qiroProps} />}
      <ManagersView
        onNavigateCourseItem={onNavigateSeriesItem}
        onNavigateExploreCategory={onNavigateExploreCategory}
        onNavigateToolItem={onNavigateToolItem}
      />
      <YourCoursesView
        assetToken={coursesData?.getAssetToken?.assetToken}
        courses={coursesData?.getUserCourses}
        hasErrored={getServiceErrors(courses.error).length > 0}
        isLoading={courses.loading}
        navigation={navigation}
        onNavigateCourseItem={onNavigateSeriesItem}
        refetch={courses.refetch}
      />
      <FavouritesView navigation={navigation} onNavigateToolItem={onNavigateToolItem} />
      {boost && (
        <DailyBoostView
          assetToken={dailyData.getAssetToken?.assetToken}
          dailyBoostContent={boost}
          onNavigateItem={onNavigateToolItem}
          trackingSource="homepage-daily-boost"
        />
      )}
      {areQuotesShown && quote && <QuoteCard author={quote.author} content={quote.content ?? ''} quoteId={quote.id} />}
      {hasFeedbackSurveys() && <ShareFeedbackButton />}
    </View>
  );
};

const styles = StyleSheet.create({
  sections: { gap: 60 },
});
