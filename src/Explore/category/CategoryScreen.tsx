import { useQuery } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';

import LoadingIndicator from '@/design/Loading';

import { ErrorContainer, GenericError } from '../cards/GenericError';
import type { ExploreParamList } from '../routes';
import { CategoryPage } from './CategoryPage';
import { EXPLORE_CATEGORY_CONTENT_QUERY, EXPLORE_CATEGORY_QUERY } from './documents';

/** Waits for the network although much may be known, and fails as a whole. */
export const CategoryScreen = () => {
  const { params } = useRoute<RouteProp<ExploreParamList, 'Category'>>();
  const options = { variables: { slug: params.category }, errorPolicy: 'all' } as const;
  const about = useQuery(EXPLORE_CATEGORY_QUERY, options);
  const content = useQuery(EXPLORE_CATEGORY_CONTENT_QUERY, options);

  if (about.loading || content.loading) return <LoadingIndicator />;
  if (about.error || content.error) {
    return (
      <ErrorContainer>
        <GenericError />
      </ErrorContainer>
    );
  }
  return <CategoryPage about={about.data} backHandler={params.backHandler} content={content.data} />;
};
