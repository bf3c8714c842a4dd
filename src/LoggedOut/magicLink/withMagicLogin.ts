import type { VariablesOf } from 'gql.tada';

import { withProps } from '@/app/withProps';
import { client } from '@/state';

import { MAGIC_LOGIN_MUTATION } from './magicLoginMutation';

/** Has a link mailed that signs its reader in, and answers the address that it went to. */
const magicLogin = async (variables: VariablesOf<typeof MAGIC_LOGIN_MUTATION>) => {
  const { data } = await client.mutate({ mutation: MAGIC_LOGIN_MUTATION, variables });
  return data?.magicLogin ?? undefined;
};

const added = { magicLogin };

export type MagicLoginProps = typeof added;

export const withMagicLogin = withProps(() => added);
