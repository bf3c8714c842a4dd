import { useQuery } from '@apollo/client/react';

import { examineUserQueryResponse } from './examineUserQueryResponse';
import { USER_NEEDS_ADDITIONAL_INFORMATION } from './userNeedsAdditionalInformationQuery';

/** Checks whether the user still has to give consent or enter a location and department. */
export const useUserNeedsAdditionalWorkDetails = () =>
  examineUserQueryResponse(useQuery(USER_NEEDS_ADDITIONAL_INFORMATION, { fetchPolicy: 'cache-and-network' }));
