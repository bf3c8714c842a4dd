/** The first load lasts until the service has answered, whatever is known. Later ones happen behind what is shown. */
export const showFirstAnswer = ({ loading, error }: { loading: boolean; error?: unknown }) => {
  if (loading) return 'placeholder';
  return error ? 'error' : 'content';
};
