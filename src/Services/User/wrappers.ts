import { withHookProps } from '@/app/withHookProps';

import { useQueryResultAsProps } from './useQueryResultAsProps';
import { SUBDOMAIN_DIVISIONS_QUERY, USER_ID_QUERY, USER_QUERY, USERTYPE_QUERY } from './user.services';

export const withUser = withHookProps(() =>
  useQueryResultAsProps(USER_QUERY, {
    fetchPolicy: 'network-only',
    mapToProps: ({ user }) =>
      user && {
        firstName: user.firstName,
        lastName: user.lastName,
        email: user.email,
        permissions: user.permissions?.value ? [user.permissions.value.toLowerCase()] : [],
        locationId: user.locationData?.id,
        departmentId: user.departmentData?.id,
        features: user.features,
      },
  }),
);

export const withUserId = withHookProps(() =>
  useQueryResultAsProps(USER_ID_QUERY, {
    fetchPolicy: 'cache-first',
    mapToProps: ({ user }) => user && { userId: user.id },
  }),
);

export const withSubdomainDivisions = withHookProps(({ subdomain }: { subdomain?: string | null }) =>
  useQueryResultAsProps(SUBDOMAIN_DIVISIONS_QUERY, {
    variables: { subdomain: subdomain ?? '' },
    skip: !subdomain,
    mapToProps: ({ subDomain }) =>
      subDomain && {
        locations: subDomain[0]?.locations,
        departments: subDomain[0]?.departments,
        groupFileFields: subDomain[0]?.groupFileFields,
      },
  }),
);

export const withUserType = withHookProps(() =>
  useQueryResultAsProps(USERTYPE_QUERY, {
    loadingPropName: 'userTypeLoading',
    mapToProps: ({ user }) => user?.userType && { id: user.id, userType: user.userType.id },
  }),
);
