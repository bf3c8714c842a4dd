import { withProps } from '@/app/withProps';
import { client } from '@/state';

import { getSubdomain } from './getSubdomain';

const added = { getSubdomain: (subdomain: string) => getSubdomain(subdomain, client) };

export const withSubdomain = withProps(() => added);
