import { elsewhere } from './elsewhere';
import { england } from './england';
import { london } from './london';
import { northAmerica } from './northAmerica';
import { scotlandWalesNorthernIreland } from './scotlandWalesNorthernIreland';

export const practitioners = [...london, ...england, ...scotlandWalesNorthernIreland, ...northAmerica, ...elsewhere];
