import { getCurrentIdToken } from '../auth0Client/credentials';

/** Names hold letters beyond ASCII, which `atob` gives byte by byte. */
const decode = (part: string): Record<string, unknown> => {
  const bytes = Uint8Array.from(atob(part.replaceAll('-', '+').replaceAll('_', '/')), (sign) => sign.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
};

/** What the identity provider says of the person. The signature was its client's to check. */
export const getDecodedIdToken = async (): Promise<Record<string, unknown> | null> => {
  const payload = (await getCurrentIdToken())?.split('.')[1];
  return payload ? decode(payload) : null;
};
