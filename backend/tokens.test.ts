import { startBackend } from './server';

let backend: Awaited<ReturnType<typeof startBackend>>;

beforeEach(async () => {
  backend = await startBackend({ port: 0 });
});
afterEach(() => backend.stop());

const restart = async () => {
  await backend.stop();
  backend = await startBackend({ port: 0 });
};

const ask = async (query: string, headers: Record<string, string> = {}) => {
  const body = JSON.stringify({ query });
  const { data, errors } = await (await fetch(`${backend.origin}/graphql`, { method: 'POST', headers, body })).json();
  return errors ? errors[0].message : data;
};

const logIn = async (name: string, password: string): Promise<string> => {
  const account = `email: "${name}@harbourpine.example", password: "${password}", groupId: "organisation-harbourpine"`;
  return (await ask(`mutation { login(${account}) { token } }`)).login.token;
};

const getName = async (headers: Record<string, string>) => {
  const answer = await ask('{ user { firstName } }', headers);
  return answer.user?.firstName ?? answer;
};

const getTokens = (grant: Record<string, string>) =>
  fetch(`${backend.origin}/identity/oauth/token`, { method: 'POST', body: JSON.stringify(grant) });

const signOn = async () => {
  const page = await fetch(`${backend.origin}/identity/authorize?organization=org_lindenrow`, {
    method: 'POST',
    body: new URLSearchParams({ email: 'amara@lindenrow.example', password: 'warm-harvest-5' }),
  });
  const code = /"code":"([^"]+)"/.exec(await page.text())?.[1] ?? '';
  return (await getTokens({ grant_type: 'authorization_code', code })).json();
};

test('keeps users signed in after a restart of the local back end', async () => {
  const token = await logIn('maya', 'calm-waters-7');
  const { access_token, refresh_token } = await signOn();
  await restart();
  expect(await getName({ 'x-api-key': token })).toBe('Maya');
  expect(await getName({ 'x-api-authorization': `Bearer ${access_token}` })).toBe('Amara');

  const renew = () => getTokens({ grant_type: 'refresh_token', refresh_token });
  const renewed = await (await renew()).json();
  expect(await getName({ 'x-api-authorization': `Bearer ${renewed.access_token}` })).toBe('Amara');
  expect((await renew()).status).toBe(403);
});

test('refuses a login token if the user’s password has changed since', async () => {
  const old = await logIn('maya', 'calm-waters-7');
  const change = 'updateUserPassword(input: { currentPassword: "calm-waters-7", newPassword: "New-river-9" })';
  const changed = await ask(`mutation { ${change} { token } }`, { 'x-api-key': old });
  // After the restart, the user has the original password again. The token was signed with the new password, so it
  // is no longer valid.
  await restart();
  expect(await getName({ 'x-api-key': changed.updateUserPassword.token })).toBe('UnauthorizedError');
});
