import { withHookProps } from '@/app/withHookProps';

import { useQueryAsProps } from './useQueryAsProps';
import { SUBDOMAIN_DIVISIONS_QUERY, USER_ID_QUERY, USER_QUERY, USERTYPE_QUERY } from './user.services';

export const withUser = withHookProps(() =>
  useQueryAsProps(USER_QUERY, {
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
  }),
);

export const withUserId = withHookProps(() =>
  useQueryAsProps(USER_ID_QUERY, { fetchPolicy: 'cache-first', pick: ({ user }) => user && { userId: user.id } }),
);

export const withSubdomainDivisions = withHookProps(({ subdomain }: { subdomain?: string | null }) =>
  useQueryAsProps(SUBDOMAIN_DIVISIONS_QUERY, {
    variables: { subdomain: subdomain ?? '' },
    skip: !subdomain,
    pick: ({ subDomain }) =>
      subDomain && {
        locations: subDomain[0]?.locations,
        departments: subDomain[0]?.departments,
        groupFileFields: subDomain[0]?.groupFileFields,
      },
  }),
);

export const withUserType = withHookProps(() =>
  useQueryAsProps(USERTYPE_QUERY, {
    loadingProp: 'userTypeLoading',
    pick: ({ user }) => user?.userType && { id: user.id, userType: user.userType.id },
  }),
);
