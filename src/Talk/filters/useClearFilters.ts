import { ignoreQuickSecondPress } from '@/app/navigation/presses';
import { track } from '@/app/tracking';

import { usePractitionerFilters } from './PractitionerFiltersProvider';

export const trackFilterOptionChange = (option: {
  filterOption: string;
  filterCategory: string;
  action: 'select' | 'deselect';
  uiElement: 'dropdown' | 'pill';
}) => track('talk-browse-practitioner-filter-option-selected', option);

export const useClearFilters = (analyticsUiElement: 'dropdown' | 'pill') => {
  const { dispatch } = usePractitionerFilters();

  return () => {
    // Clearing the filters moves other controls under the finger. The second press of a double press would activate one
    // of them.
    ignoreQuickSecondPress();
    trackFilterOptionChange({
      filterOption: 'all',
      filterCategory: 'all',
      action: 'deselect',
      uiElement: analyticsUiElement,
    });
    dispatch({ type: 'clear' });
  };
};
