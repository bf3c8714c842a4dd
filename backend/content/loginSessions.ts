/** A login session on one device, after a sign-in with a password or an emailed link. SSO users have access tokens. */
export interface LoginSession {
  token: string;
  personId: string;
  /** Time of the sign-in or of the app's last `ping` request, in milliseconds. */
  refreshedAt: number;
}

export const loginSessions: LoginSession[] = [];
