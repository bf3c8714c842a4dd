import { graphql } from '@/state/graphql';

export const GetBrazeSdkAuthenticationQuery = graphql(`
  query GetBrazeSdkAuthenticationQuery {
    brazeSdkAuthentication(isMobile: true) {
      brazeJWT
    }
  }
`);
