import { useQuery } from '@apollo/client/react';

import { withUserNameQuery } from './documents';

export const useUserName = () => {
  const { data } = useQuery(withUserNameQuery);
  return { firstName: data?.user?.firstName ?? undefined };
};
