import { CareForOthers, FaceToFace, type Icon, LaptopUser, Legal, ManagerSupport, SolidLifebuoy } from '@/design/icons';

/** By the names that the service has for them. */
const icons = new Map<string | null, Icon>([
  ['immediate-support', SolidLifebuoy],
  ['financial-and-legal', Legal],
  ['critical-incident', LaptopUser],
  ['under-18', LaptopUser],
  ['face-to-face', FaceToFace],
  ['manager-support', ManagerSupport],
  ['care-for-others', CareForOthers],
]);

export const getServiceIcon = (name: string | null) => icons.get(name) ?? SolidLifebuoy;
