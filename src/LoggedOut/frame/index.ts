export { AuthWrapper } from './AuthWrapper';
export { AuthWrapperContent, AuthWrapperFooter, AuthWrapperHeading, createTextContentWidth } from './AuthWrapperParts';
export { CompanyNameHeader } from './CompanyNameHeader';
export { FormError } from './FormError';
export { HelpCentre } from './HelpCentre';
export { LoginWrapper, ScrollingPage } from './LoginWrapper';
export { SubdomainPill } from './SubdomainPill';
