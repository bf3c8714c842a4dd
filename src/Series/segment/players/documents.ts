import { graphql } from '@/state/graphql';

export const withSeriesSegmentMediaQuery = graphql(`
  query seriesSegmentMedia($slug: String!, $id: String!) {
    singleSeries(slug: $slug) {
      id
      title
    }
    seriesSegment(id: $id) {
      title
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

export const SEGMENT_TRANSCRIPT_QUERY = graphql(`
  query seriesSegmentTranscript($id: String!) {
    seriesSegment(id: $id) {
      transcription {
        longValue
      }
    }
  }
`);
