/** Gives what belongs to a key, such as the sender for one thing, and makes it when it's first asked for. */
export const oneForEach = <Made>(create: (key: string) => Made): ((key: string) => Made) => {
  const made = new Map<string, Made>();
  return (key) => {
    const one = made.get(key) ?? create(key);
    made.set(key, one);
    return one;
  };
};
