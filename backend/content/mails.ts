/** A link that was sent by email. Each link works only once. */
export interface Link {
  token: string;
  kind: 'sign-in' | 'new-account' | 'new-email' | 'new-password' | 'registration' | 'sso-account';
  /** Id of the recipient. Missing for registrations, because the recipient has no account yet. */
  personId?: string;
  organisationId?: string;
  /** Email address of the recipient. If the user is changing their address, this is the new one. */
  email?: string;
  /** Timestamp in milliseconds. A link without this field never expires. */
  expiresAt?: number;
}

export interface Mail {
  to: string;
  subject: string;
  text: string;
  sentAt: string;
  /**
   * If `subdomain` is set, the link uses the organisation's host name, so that the app recognises the organisation.
   */
  link: { label: string; path: string; subdomain: string | null } | null;
}

export const emailedLinks: Link[] = [];

export const mails: Mail[] = [];
