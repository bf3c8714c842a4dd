import { CareForOthers, FaceToFace, type Icon, LaptopUser, Legal, ManagerSupport, SolidLifebuoy } from '@/design/icons';

/** Icons of the support services by the names that the server uses. */
const icons = new Map<string | null, Icon>([
  ['immediate-support', SolidLifebuoy],
  ['financial-and-legal', Legal],
  ['critical-incident', LaptopUser],
  ['under-18', LaptopUser],
  ['face-to-face', FaceToFace],
  ['manager-support', ManagerSupport],
  ['care-for-others', CareForOthers],
]);

export const getSupportServiceIcon = (name: string | null) => icons.get(name) ?? SolidLifebuoy;
