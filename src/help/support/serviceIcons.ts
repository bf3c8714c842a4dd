import { CareForOthers, FaceToFace, type Icon, LaptopUser, Legal, ManagerSupport, SolidLifebuoy } from '@/design/icons';

/** By the names that the service has for them. */
const icons: Readonly<Record<string, Icon | undefined>> = {
  'immediate-support': SolidLifebuoy,
  'financial-and-legal': Legal,
  'critical-incident': LaptopUser,
  'under-18': LaptopUser,
  'face-to-face': FaceToFace,
  'manager-support': ManagerSupport,
  'care-for-others': CareForOthers,
};

export const getServiceIcon = (name: string | null): Icon => icons[name ?? ''] ?? SolidLifebuoy;
