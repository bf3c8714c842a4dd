import { withProps } from '@/app/withProps';
import { client } from '@/state';
import { getServiceErrors } from '@/state/errors';

import { FIND_TEAM_QUERY } from './findTeamQuery';

interface Result {
  success?: boolean | null;
  /** There after a failure. The message is the service's code, or empty when no answer came. */
  error?: { name: string; message: string }[];
}

/** Has the service mail the name of the address's organisation. Never fails: what went wrong is in the result. */
export const findTeam = async (email: string): Promise<Result> => {
  try {
    // An answer from the cache would send no mail.
    const { data } = await client.query({ query: FIND_TEAM_QUERY, variables: { email }, fetchPolicy: 'no-cache' });
    return { success: data?.findTeam };
  } catch (error) {
    const code = getServiceErrors(error)[0]?.name ?? '';
    return { error: [{ name: code, message: code }] };
  }
};

const added = { findTeam };

export const withFindTeam = withProps(() => added);
