import { graphql } from '@/state/graphql';

export const WELLBEING_TRACKER_BANDINGS_QUERY = graphql(`
  query WellbeingTrackerBandingsForAboutScreen {
    wellbeingTracker {
      bands {
        name
        lower
        upper
      }
    }
  }
`);
