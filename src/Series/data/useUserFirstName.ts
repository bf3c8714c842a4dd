import { useQuery } from '@apollo/client/react';

import { withUserNameQuery } from './documents';

export const useUserFirstName = () => {
  const { data } = useQuery(withUserNameQuery);
  return { firstName: data?.user?.firstName ?? undefined };
};
