import type { VariablesOf } from 'gql.tada';

import { withProps } from '@/app/withProps';
import { client } from '@/state';

import { SEND_PASSWORD_RESET_MUTATION } from './documents';

/** Has a reset link mailed, and answers the address that it went to. */
const sendPasswordReset = async (variables: VariablesOf<typeof SEND_PASSWORD_RESET_MUTATION>) => {
  const { data } = await client.mutate({ mutation: SEND_PASSWORD_RESET_MUTATION, variables });
  return data?.sendPasswordReset;
};

export type SendPasswordReset = typeof sendPasswordReset;

const added = { sendPasswordReset };

export const withSendPasswordReset = withProps(() => added);
