export interface HelpFolder {
  __typename: 'ContentFolder';
  id: string;
  /** Null at the root. */
  parentId: string | null;
  title: string;
  summary: string | null;
  folderType: 'Default' | 'General' | 'Internal' | 'Tevoli' | 'Urgent';
}

export const helpFolders: HelpFolder[] = [
  {
    __typename: 'ContentFolder',
    id: 'help',
    parentId: null,
    title: 'Help',
    summary: null,
    folderType: 'Default',
  },
  {
    __typename: 'ContentFolder',
    id: 'help-urgent',
    parentId: 'help',
    title: 'Urgent help',
    summary: 'For when you can’t keep yourself safe, or are afraid for somebody else.',
    folderType: 'Urgent',
  },
];
