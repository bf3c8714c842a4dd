import { graphql } from '@/state/graphql';

export const USER_QUERY = graphql(`
  query withUser {
    user {
      id
      firstName
      lastName
      email
      permissions {
        value
      }
      departmentData {
        id
        name
      }
      locationData {
        id
        name
      }
      features
    }
  }
`);

export const USER_ID_QUERY = graphql(`
  query withUserID {
    user {
      id
      locationData {
        id
      }
      departmentData {
        id
      }
      qiroEntitlement {
        value
      }
    }
  }
`);

export const UPDATE_USER_MUTATION = graphql(`
  mutation updateUser($userInput: UpdateUserInput!) {
    updateUser(userInput: $userInput)
  }
`);

export const USER_COUNTRY_STATE_FRAGMENT = graphql(`
  fragment userCountryStateFragment on User @_unmask {
    country {
      value
    }
    state {
      value
    }
  }
`);

export const USER_COUNTRY_STATE_QUERY = graphql(
  `
    query userCountryStateQuery {
      user {
        id
        ...userCountryStateFragment
      }
    }
  `,
  [USER_COUNTRY_STATE_FRAGMENT],
);

export const SUBDOMAIN_DIVISIONS_QUERY = graphql(`
  query GetSubdomainDivisions($subdomain: String!) {
    subDomain(subdomain: $subdomain) {
      locations {
        id
        name
      }
      departments {
        id
        name
      }
      groupId
      groupFileFields {
        fileMappingField
        fileHeader
      }
    }
  }
`);

export const USERTYPE_QUERY = graphql(`
  query withUserType {
    user {
      id
      userType {
        id
      }
    }
  }
`);
