import { useQuery } from '@apollo/client/react';

import { withProps } from '@/app/withProps';

import { withUserNameQuery } from './documents';

export const useUserName = () => {
  const { data } = useQuery(withUserNameQuery);
  return { userId: data?.user?.id, firstName: data?.user?.firstName ?? undefined };
};

export const withUserName = withProps(useUserName);
