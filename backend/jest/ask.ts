import type { TestWorld } from '../testing';

/** The address of the back end that all tests of a run share. */
export const origin = process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? '';

/** Asks as a device in this world does. */
export const ask = async (world: TestWorld, query: string, { path = '/graphql', token = '', variables = {} } = {}) => {
  const response = await fetch(`${origin}${path}`, {
    method: 'POST',
    headers: { 'user-agent': world.userAgent('test'), 'x-api-key': token },
    body: JSON.stringify({ query, variables }),
  });
  return response.json();
};

/** Answers with the session's token, or with why there is none. */
export const logIn = async (
  world: TestWorld,
  email = 'maya@harbourpine.example',
  password = 'calm-waters-7',
): Promise<string> => {
  const { data, errors } = await ask(
    world,
    `mutation { login(email: "${email}", password: "${password}", groupId: "organisation-harbourpine") { token } }`,
  );
  return errors ? errors[0].message : data.login.token;
};
