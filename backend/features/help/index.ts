import type { Feature } from '../feature';
import { helpContents } from './helpContents';
import { employeeSupport } from './employeeSupport';

export const help: Feature[] = [helpContents, employeeSupport];
