import type { BackendFeature } from '../feature';
import { helpContents } from './helpContents';
import { employeeSupport } from './employeeSupport';

export const help: BackendFeature[] = [helpContents, employeeSupport];
