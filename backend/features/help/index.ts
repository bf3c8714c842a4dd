import type { BackendFeature } from '../feature';
import { helpContentsFeature } from './helpContentsFeature';
import { employeeSupportFeature } from './employeeSupportFeature';

export const helpFeatures: BackendFeature[] = [helpContentsFeature, employeeSupportFeature];
