interface Division {
  id: string;
  name: string;
}

export interface Organisation {
  id: string;
  name: string;
  subdomain: string;
  authType: 'AUTH0_SSO' | 'LEGACY_CREDENTIALS' | 'MIXED_MODE';
  /** Null where everybody signs in by password. */
  authProviderOrganisationId: string | null;
  departments: Division[];
  locations: Division[];
  /** How the columns of the organisation's list of people are read. */
  groupFileFields: { fileMappingField: string; fileHeader: string }[];
}

const departments = [
  { id: 'department-design', name: 'Design' },
  { id: 'department-engineering', name: 'Engineering' },
  { id: 'department-people', name: 'People' },
];
const locations = [
  { id: 'location-leeds', name: 'Leeds' },
  { id: 'location-lisbon', name: 'Lisbon' },
];

export const organisations: Organisation[] = [
  {
    id: 'organisation-harbourpine',
    name: 'Harbour & Pine',
    subdomain: 'harbourpine',
    authType: 'LEGACY_CREDENTIALS',
    authProviderOrganisationId: null,
    departments,
    locations,
    groupFileFields: [],
  },
  {
    id: 'organisation-lindenrow',
    name: 'Linden Row',
    subdomain: 'lindenrow',
    authType: 'AUTH0_SSO',
    authProviderOrganisationId: 'org_lindenrow',
    departments,
    locations,
    groupFileFields: [{ fileMappingField: 'email', fileHeader: 'Work email' }],
  },
  {
    id: 'organisation-quietfield',
    name: 'Quietfield',
    subdomain: 'quietfield',
    authType: 'MIXED_MODE',
    authProviderOrganisationId: 'org_quietfield',
    departments,
    locations,
    groupFileFields: [{ fileMappingField: 'employeeId', fileHeader: 'Employee ID' }],
  },
];
