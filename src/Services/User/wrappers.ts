import { withProps } from '@/app/withProps';

import { useAnswer } from './useAnswer';
import { SUBDOMAIN_DIVISIONS_QUERY, USER_ID_QUERY, USER_QUERY, USERTYPE_QUERY } from './user.services';

export const withUser = withProps(() => {
  const { isLoading, added, error } = useAnswer(USER_QUERY, {
    fetchPolicy: 'network-only',
    pick: ({ user }) =>
      user && {
        firstName: user.firstName,
        lastName: user.lastName,
        email: user.email,
        permissions: user.permissions?.value ? [user.permissions.value.toLowerCase()] : [],
        locationId: user.locationData?.id,
        departmentId: user.departmentData?.id,
        features: user.features,
      },
  });
  return isLoading ? { loading: true } : { ...added, ...(error && { error }), loading: false };
});

export const withUserId = withProps(() => {
  const { isLoading, added, error } = useAnswer(USER_ID_QUERY, {
    fetchPolicy: 'cache-first',
    pick: ({ user }) => user && { userId: user.id },
  });
  return isLoading ? { loading: true } : { ...added, ...(error && { error }), loading: false };
});

export const withSubdomainDivisions = withProps(({ subdomain }: { subdomain?: string | null }) => {
  const { isLoading, added, error } = useAnswer(SUBDOMAIN_DIVISIONS_QUERY, {
    variables: { subdomain: subdomain ?? '' },
    skip: !subdomain,
    pick: ({ subDomain }) =>
      subDomain && {
        locations: subDomain[0]?.locations,
        departments: subDomain[0]?.departments,
        groupFileFields: subDomain[0]?.groupFileFields,
      },
  });
  if (!subdomain) return {};
  return isLoading ? { loading: true } : { ...added, ...(error && { error }), loading: false };
});

export const withUserType = withProps(() => {
  const { isLoading, added, error } = useAnswer(USERTYPE_QUERY, {
    pick: ({ user }) => user?.userType && { id: user.id, userType: user.userType.id },
  });
  return isLoading ? { userTypeLoading: true } : { ...added, ...(error && { error }), userTypeLoading: false };
});
