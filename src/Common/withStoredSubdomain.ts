import type { ComponentType } from 'react';

import { type LocalStorageItems, LocalStoreKey, withLocalStorageItems } from '@/app/localstorage';
import { withHookProps } from '@/app/withHookProps';

type StoredSubdomain = LocalStorageItems<typeof LocalStoreKey.Subdomain>;

const withItemsAsProps = withHookProps(({ localStorage }: { localStorage: StoredSubdomain }) => localStorage);
const withItems = withLocalStorageItems(LocalStoreKey.Subdomain);

/**
 * Passes the stored subdomain of the user's organisation to the component. The prop is `undefined` until it has been
 * read, and `null` if no subdomain is stored.
 */
export const withStoredSubdomain = <Props extends object>(Component: ComponentType<Props & StoredSubdomain>) =>
  withItems(withItemsAsProps(Component));
