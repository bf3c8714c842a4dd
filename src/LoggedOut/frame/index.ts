export { AuthWrapper } from './AuthWrapper';
export { AuthWrapperContent, AuthWrapperFooter, AuthWrapperHeading } from './AuthWrapperParts';
export { CompanyNameHeader } from './CompanyNameHeader';
export { FormError } from './FormError';
export { HelpCentre } from './HelpCentre';
export { LoginWrapper } from './LoginWrapper';
export { OfflineNotice } from './OfflineNotice';
export { ScrollingPage } from './ScrollingPage';
export { SubdomainPill } from './SubdomainPill';
