import { getRegistrationMethods, getVerificationFlowFromRegistrationMethods } from './registrationMethods';

const email = { fileMappingField: 'email', fileHeader: 'Work email' };
const id = { fileMappingField: 'employeeId', fileHeader: 'Staff number' };

test.each([
  ['LEGACY_CREDENTIALS', [null, email, id], ['CLOSED_EMPLOYEE_ID'], 'VerificationClosedEmployeeId'],
  ['LEGACY_CREDENTIALS', [email], ['OPEN_EMAIL'], 'VerificationOpenEmail'],
  ['MIXED_MODE', null, ['SSO', 'OPEN_EMAIL'], 'VerificationOpenEmail'],
  ['MIXED_MODE', [id], ['SSO', 'CLOSED_EMPLOYEE_ID'], 'VerificationClosedEmployeeId'],
  ['AUTH0_SSO', [id], ['SSO'], 'VerificationOpenEmail'],
  [null, [id], [], 'VerificationOpenEmail'],
] as const)(
  'an organisation with the sign-in type %s and the user fields %j offers the registration methods %j',
  (authType, groupFileFields, methods, flow) => {
    const organisation = {
      group: { authType, vouchers: null },
      groupFileFields: groupFileFields && [...groupFileFields],
    };
    expect(getRegistrationMethods(organisation)).toEqual(methods);
    expect(getVerificationFlowFromRegistrationMethods(methods)).toBe(flow);
    expect(getRegistrationMethods({ ...organisation, error: new Error('Offline') })).toEqual([]);
  },
);
