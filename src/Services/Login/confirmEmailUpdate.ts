import type { VariablesOf } from 'gql.tada';

import { withProps } from '@/app/withProps';
import { client } from '@/state';

import { runOperation } from './runOperation';
import { withConfirmEmailUpdateMutation } from './documents';

const added = {
  confirmEmailUpdate: (variables: VariablesOf<typeof withConfirmEmailUpdateMutation>) =>
    runOperation(() => client.mutate({ mutation: withConfirmEmailUpdateMutation, variables })),
};

export const withConfirmEmailUpdate = withProps(() => added);
