/**
 * Creates an object without a prototype, for lookups by names from the server. In a normal object, the name
 * "constructor" would find an inherited property.
 */
export const withoutPrototype = <Entry>(entries: Record<string, Entry>): Record<string, Entry | undefined> =>
  Object.assign(Object.create(null), entries);
