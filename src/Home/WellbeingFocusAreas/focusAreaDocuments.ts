import { graphql } from '@/state/graphql';

export const GET_WELLBEING_FOCUS_AREAS_QUERY = graphql(`
  query getWellbeingFocusAreas {
    getAllFocusAreas {
      items {
        title
        id
      }
    }
    user {
      id
      focusAreaSelection {
        title
        id
      }
    }
  }
`);

export const SET_WELLBEING_FOCUS_AREA_MUTATION = graphql(`
  mutation setUserFocusArea($focusAreaId: ID!) {
    setUserFocusArea(input: { focusAreaId: $focusAreaId }) {
      focusArea {
        title
        id
      }
      success
    }
  }
`);
