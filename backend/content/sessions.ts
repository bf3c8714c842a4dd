/** What a password, or a link in its place, has brought a device. */
export interface Session {
  token: string;
  personId: string;
  /** When it was last heard of, in milliseconds. */
  refreshedAt: number;
}

export const sessions: Session[] = [];
