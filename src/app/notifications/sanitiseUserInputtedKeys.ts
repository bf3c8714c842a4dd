const KNOWN = ['name', 'url', 'label'] as const;

type Known = (typeof KNOWN)[number];

/** Whoever writes a notification types these keys by hand. Of two that mean the same the later one counts. */
export const sanitiseUserInputtedKeys = (data: Readonly<Record<string, string>> = {}) => {
  const sanitised: Partial<Record<Known, string>> = {};
  for (const [key, value] of Object.entries(data)) {
    const known = KNOWN.find((name) => name === key.toLowerCase().trim());
    if (known) sanitised[known] = value;
  }
  return sanitised;
};
