import { firstLoginCustomClaim } from '../auth0Client/firstLoginCustomClaim';
import { getDecodedIdToken } from './getDecodedIdToken';

const getIsFirstLoginCustomClaim = async (): Promise<unknown> => {
  const claims = await getDecodedIdToken();
  return claims && Object.hasOwn(claims, firstLoginCustomClaim) ? claims[firstLoginCustomClaim] : false;
};

export default getIsFirstLoginCustomClaim;
