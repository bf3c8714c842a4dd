export interface Organisation {
  id: string;
  name: string;
  subdomain: string;
  authType: 'AUTH0_SSO' | 'LEGACY_CREDENTIALS' | 'MIXED_MODE';
}

export const organisations: Organisation[] = [
  { id: 'organisation-harbourpine', name: 'Harbour & Pine', subdomain: 'harbourpine', authType: 'LEGACY_CREDENTIALS' },
];
