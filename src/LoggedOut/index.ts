export { AuthWrapper, AuthWrapperHeading } from './frame/AuthWrapper';
export { useStoredOrganisation } from './organisation/useStoredOrganisation';
