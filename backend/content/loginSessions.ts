/** A login session on one device. The user has signed in with a password or an emailed link, but not through SSO. */
export interface Session {
  token: string;
  personId: string;
  /** Timestamp in milliseconds of the sign-in or the app's last `ping` request. */
  refreshedAt: number;
}

export const loginSessions: Session[] = [];
