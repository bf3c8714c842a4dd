import { graphql } from '@/state/graphql';

export const LOG_EVENT_MUTATION = graphql(`
  mutation LogEvent($input: LogEventInput!) {
    logEvent(input: $input) {
      code
      success
    }
  }
`);
