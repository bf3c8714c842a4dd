import type { ErrorLike } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';

/** Whether the service failed at this field of a query. */
export const hasSectionErrored = (error: ErrorLike | undefined, section: string) =>
  CombinedGraphQLErrors.is(error) && error.errors.some(({ path }) => path?.[0] === section);

const LONG_TITLE = 10;

/** Long names don't fit into three columns, and large text makes a name long. */
export const checkTwoCategoryColumns = (categories: readonly { title: string | null }[], fontScale: number) =>
  categories.some(({ title }) => (title?.length ?? 0) * fontScale >= LONG_TITLE);
