import { useMutation, useQuery } from '@apollo/client/react';

import { track } from '@/app/tracking';
import { watched } from '@/state';

import { GET_WELLBEING_FOCUS_AREAS_QUERY, SET_WELLBEING_FOCUS_AREA_MUTATION } from './focusAreaDocuments';

export const setFocusAreaTrackingName = 'today-wellbeing-focus-area-set';

export const useFocusAreas = () => {
  const { data, loading, error } = useQuery(GET_WELLBEING_FOCUS_AREAS_QUERY);
  const [setFocusArea, { loading: isSaving }] = useMutation(SET_WELLBEING_FOCUS_AREA_MUTATION, {
    refetchQueries: watched('ToolsForYourDayContent'),
  });
  const selectedId = data?.user?.focusAreaSelection?.id;

  /** Rejects when it wasn't saved. */
  const save = async (focusAreaId: string) => {
    if (focusAreaId === selectedId) return;
    const answer = await setFocusArea({ variables: { focusAreaId } });
    if (answer.data?.setUserFocusArea?.success === false) throw new Error('The service has refused the focus area.');
    track(setFocusAreaTrackingName, { focusAreaId });
  };

  return {
    focusAreas: data?.getAllFocusAreas?.items?.flatMap((area) => area ?? []) ?? [],
    selectedId,
    loading,
    error,
    save,
    isSaving,
  };
};
