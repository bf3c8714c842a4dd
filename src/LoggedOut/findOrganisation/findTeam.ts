import { withHookProps } from '@/app/withHookProps';
import { client } from '@/state';
import { getServerErrors } from '@/state/errors';

import { FIND_TEAM_QUERY } from './findTeamQuery';

interface Result {
  success?: boolean | null;
  /** Only set after a failure. `message` is the server's error code, or empty if the server didn't respond. */
  error?: { name: string; message: string }[];
}

/** Requests an email with the name of the user's organisation. Never rejects, but returns errors in the result. */
export const findTeam = async (email: string): Promise<Result> => {
  try {
    // Bypasses the cache, because the server only sends the email when it receives the request.
    const { data } = await client.query({ query: FIND_TEAM_QUERY, variables: { email }, fetchPolicy: 'no-cache' });
    return { success: data?.findTeam };
  } catch (error) {
    const code = getServerErrors(error)[0]?.name ?? '';
    return { error: [{ name: code, message: code }] };
  }
};

const added = { findTeam };

export const withFindTeam = withHookProps(() => added);
