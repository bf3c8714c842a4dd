/** What a mailed link lets its holder do. Each works once. */
export interface Link {
  token: string;
  kind: 'sign-in' | 'new-account' | 'new-email' | 'new-password' | 'registration' | 'sso-account';
  /** Whom it is for. Registration has nobody yet, only the organisation that takes them in. */
  personId?: string;
  organisationId?: string;
  /** The address that a confirmed change or a registration brings. */
  email?: string;
  /** In milliseconds. Never, without it. */
  expiresAt?: number;
}

export interface Mail {
  to: string;
  subject: string;
  text: string;
  sentAt: string;
  /** Some links lie on the organisation's own host, which tells the app where the person works. */
  link: { label: string; path: string; subdomain: string | null } | null;
}

export const links: Link[] = [];

export const mails: Mail[] = [];
