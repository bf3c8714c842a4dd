/** By names that the service chooses. A plain object would also have an entry for "constructor". */
export const createTable = <Entry>(entries: Record<string, Entry>): Record<string, Entry | undefined> =>
  Object.assign(Object.create(null), entries);
