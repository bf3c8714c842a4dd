import { graphql } from '@/state/graphql';

export const withSeriesSegmentImageQuery = graphql(`
  query seriesSegmentImage($segmentId: String!) {
    seriesSegment(id: $segmentId) {
      mediaSrc {
        stringValue
      }
      cloudinaryMedia {
        path
      }
    }
    getAssetToken(input: { isMobile: true }) {
      assetToken
    }
  }
`);
