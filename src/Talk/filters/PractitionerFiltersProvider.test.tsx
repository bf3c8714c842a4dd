import { act, renderHook } from '@testing-library/react-native';

import { clearPractitionerFilters } from '../core';
import { noFilters } from './filtersState';
import { PractitionerFiltersProvider, usePractitionerFilters } from './PractitionerFiltersProvider';

test('clears the practitioner filters at logout', () => {
  const { result } = renderHook(usePractitionerFilters, { wrapper: PractitionerFiltersProvider });
  const option = { value: 'addiction_and_substance_misuse', label: 'Addiction and Substance Misuse' };
  act(() => result.current.dispatch({ type: 'toggle', category: 'areasOfExpertise', option }));
  expect(result.current.filtersState.areasOfExpertise).toEqual([option]);

  act(clearPractitionerFilters);
  expect(result.current.filtersState).toEqual(noFilters);
});
