/** What the service has mailed. Each works once. */
export interface Link {
  token: string;
  personId: string;
  kind: 'sign-in' | 'new-account' | 'new-email';
  /** The address that a confirmed change brings. */
  email?: string;
}

export const links: Link[] = [];
