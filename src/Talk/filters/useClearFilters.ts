import { shieldFromQuickPress } from '@/app/navigation/quickPresses';
import { track } from '@/app/tracking';

import { usePractitionerFilters } from './PractitionerFiltersProvider';

/** Reports that options were chosen or given up. */
export const trackFilterOption = (option: {
  filterOption: string;
  filterCategory: string;
  action: 'select' | 'deselect';
  uiElement: 'dropdown' | 'pill';
}) => track('talk-browse-practitioner-filter-option-selected', option);

export const useClearFilters = (uiElement: 'dropdown' | 'pill') => {
  const { dispatch } = usePractitionerFilters();

  return () => {
    // What was chosen goes, and the rest moves up.
    shieldFromQuickPress();
    trackFilterOption({ filterOption: 'all', filterCategory: 'all', action: 'deselect', uiElement });
    dispatch({ type: 'clear' });
  };
};
