import { practitionersOutsideUkAndNorthAmerica } from './practitionersOutsideUkAndNorthAmerica';
import { practitionersInEngland } from './practitionersInEngland';
import { practitionersInLondon } from './practitionersInLondon';
import { practitionersInNorthAmerica } from './practitionersInNorthAmerica';
import { practitionersInScotlandWalesNorthernIreland } from './practitionersInScotlandWalesNorthernIreland';

export const practitioners = [
  ...practitionersInLondon,
  ...practitionersInEngland,
  ...practitionersInScotlandWalesNorthernIreland,
  ...practitionersInNorthAmerica,
  ...practitionersOutsideUkAndNorthAmerica,
];
