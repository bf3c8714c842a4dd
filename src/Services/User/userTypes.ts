const EMPLOYEE_USER_TYPE = 1;
const PLUS_ONE_USER_TYPE = 2;

// The service's ids are numbers. Until one is known, somebody is neither.

export const isEmployee = (userTypeId: unknown) => userTypeId === EMPLOYEE_USER_TYPE;

/** A friend or relative, whom an employee has invited. */
export const isPlusOne = (userTypeId: unknown) => userTypeId === PLUS_ONE_USER_TYPE;
