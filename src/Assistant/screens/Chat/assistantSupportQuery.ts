import { graphql } from '@/state/graphql';

export const ASSISTANT_SUPPORT_QUERY = graphql(`
  query assistantSupported($input: AssistantSupportedInput!) {
    assistantSupported(input: $input) {
      supported
    }
  }
`);
