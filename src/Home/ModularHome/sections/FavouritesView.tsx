import { useQuery } from '@apollo/client/react';

import { HomeRouteName } from '@/app/navigation/routeNames';
import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { useTranslation } from '@/localisation';
import { USER_FAVOURITES_QUERY } from '@/MediaPlayer';

import type { HomeNavigation, ModularHomeNavigationHandlers } from '../navigationHandlers';
import { AppLink } from '../pieces/AppLink';
import { CarouselSection } from './CarouselSection';

/** If the user has more favourites than this, a link opens the complete list. */
const MAX_WITHOUT_LINK = 5;

interface FavouritesViewProps extends Pick<ModularHomeNavigationHandlers, 'onNavigateToolItem'> {
  navigation: HomeNavigation;
}

export const FavouritesView = ({ navigation, onNavigateToolItem }: FavouritesViewProps) => {
  const { t } = useTranslation('homepage');
  const favourites = useQuery(USER_FAVOURITES_QUERY);
  useRefetchOnFocus(favourites.refetch, false);
  const tools = favourites.data?.user?.favouriteTools?.edges?.flatMap((edge) => edge?.node ?? []);

  return (
    <CarouselSection
      queryResult={favourites}
      content={tools ?? []}
      contentSize="small"
      errorTestID="favourites-error-container"
      hidePlaceholder={tools?.length === 0}
      onNavigateToolItem={(tool) => onNavigateToolItem(tool, 'homepage-favourite-content')}
      testID="favourites-container"
      title={t('favourites_section.title')}
    >
      {tools && tools.length > MAX_WITHOUT_LINK && (
        <AppLink
          onPress={() => navigation.navigate(HomeRouteName.Favourites, { backHandler: () => navigation.goBack() })}
          text={t('favourites_section.link_button.text')}
        />
      )}
    </CarouselSection>
  );
};
