/**
 * Gives the last known data where Apollo Client takes them away: with `errorPolicy: 'all'` when a request gets no answer,
 * and after a change of the variables until theirs are there. Otherwise `useQuery` keeps them by itself.
 *
 * It's a hook by its name alone: between other hooks React Compiler remembers nothing that comes from a plain function.
 */
export const useKeptData = <Answer extends { data?: unknown; previousData?: unknown }>(answer: Answer) => ({
  ...answer,
  data: answer.data ?? answer.previousData,
});
