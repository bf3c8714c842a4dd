const answers: Record<string, boolean> = { 1: true, 0: false };

/** Whether the person may talk to the coach, as flags are told. Nothing while it isn't known. */
export const readCoachEntitlement = (entitlement?: { value: string | null } | null): boolean | undefined =>
  answers[entitlement?.value ?? ''];
