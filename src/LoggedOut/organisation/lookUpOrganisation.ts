import type { NavigationProp } from '@react-navigation/native';
import type { ResultOf } from 'gql.tada';

import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { logException } from '@/app/logging';
import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { AuthTypeEnum } from '@/Auth';
import { storeOrganisation } from '@/Login';
import { client } from '@/state';

import { FIND_SUBDOMAIN_QUERY } from './documents';

type Answer = ResultOf<typeof FIND_SUBDOMAIN_QUERY>['findOrganisationByAlias'];

/** Null for an answer that lacks something. Whether it is one of the partner's organisations must be known either way. */
export const readOrganisation = (answer: Answer) => {
  const { authType, isHaldenCrest, organisation } = answer ?? {};
  const { id, subdomain } = organisation ?? {};
  return id && subdomain && authType && typeof isHaldenCrest === 'boolean' ? { id, subdomain, authType } : null;
};

/** Looks for an organisation by the name or code that somebody typed. */
const findOrganisation = async (searchTerm: string): Promise<Answer> => {
  const { data } = await client.query({
    query: FIND_SUBDOMAIN_QUERY,
    variables: { input: { searchTerm } },
    fetchPolicy: 'network-only',
  });
  return data?.findOrganisationByAlias ?? null;
};

export type IdentifyAnonymousUser = ReturnType<typeof useFeatureFlagUserContext>['identifyAnonymousUserWithSubdomain'];

interface Lookup {
  companyName: string;
  isCreateAccountFlow: boolean;
  /** What the sign-in screen has to tell. */
  message?: string;
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>;
  /** Whoever has left meanwhile, or changed the name, may be naming another organisation. */
  isWanted: () => boolean;
  identifyAnonymousUserWithSubdomain: IdentifyAnonymousUser;
}

/** Which text tells that there is no going on. */
type Failure = 'org_not_found' | 'something_wrong';

const openWayIn = (
  { isCreateAccountFlow, message, navigation }: Lookup,
  { authType, subdomain }: { authType: string; subdomain: string },
): Failure | undefined => {
  switch (authType) {
    case AuthTypeEnum.LEGACY_CREDENTIALS:
      if (isCreateAccountFlow) navigation.navigate(RouteName.AccountVerification, { subdomain });
      else navigation.navigate(RouteName.SignIn, { subdomain, message });
      return undefined;
    case AuthTypeEnum.AUTH0_SSO:
      navigation.navigate(RouteName.SignInUsingSSO, { subdomain });
      return undefined;
    case AuthTypeEnum.MIXED_MODE:
      navigation.navigate(RouteName.MixedMode, { subdomain, isCreateAccountFlow });
      return undefined;
    default:
      logException(new Error('Unexpected auth type returned'), { extra: { subdomain, authType } });
      return 'something_wrong';
  }
};

const lookUp = async (lookup: Lookup): Promise<Failure | undefined> => {
  const answer = await findOrganisation(lookup.companyName);
  if (!lookup.isWanted()) return undefined;
  if (answer?.success === false) {
    track('find-organisation-failed', { subdomain: lookup.companyName });
    return 'org_not_found';
  }
  const organisation = readOrganisation(answer);
  if (!organisation) {
    logException(new Error('Incomplete organisation details returned'), { extra: { response: answer } });
    return 'something_wrong';
  }
  const { id, subdomain } = organisation;
  track('find-organisation-confirmed', { subdomain });
  await storeOrganisation({ groupId: id, subdomain });
  // Some networks never let the flag service answer, and nothing here depends on it.
  lookup.identifyAnonymousUserWithSubdomain(subdomain).catch(logException);
  return lookup.isWanted() ? openWayIn(lookup, organisation) : undefined;
};

/** Finds the organisation, remembers it, and opens the way in that it offers. Gives the failure to tell, if any. */
export const lookUpOrganisation = async (lookup: Lookup): Promise<Failure | undefined> => {
  try {
    return await lookUp(lookup);
  } catch (error) {
    logException(error);
    return 'something_wrong';
  }
};
