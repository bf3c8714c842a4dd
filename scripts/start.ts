import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { createInterface } from 'node:readline';
import { setTimeout as wait } from 'node:timers/promises';

import { organisations } from '../backend/content/organisations';
import { people } from '../backend/content/people';
import { specialPeople } from '../backend/features/account/specialPeople';
import { startBackend } from '../backend/server';
import { writeMissingGoogleFiles } from './googleFiles';

const SIGN_INS = { AUTH0_SSO: 'single sign-on', LEGACY_CREDENTIALS: 'password', MIXED_MODE: 'both' };

/** What the bundler says of itself. Its own address isn't the one to open, since sign-in fails there. */
const MISLEADING = /Waiting on |Logs for your project/;
const BUILT = /Web\S* Bundled/;

/** The first free port from the given one on. */
const findFreePort = (port: number): Promise<number> =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(findFreePort(port + 1)));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(port)));
  });

/** How others in the local network find this computer. */
const findAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((one) => one?.family === 'IPv4' && !one.internal)?.address;

const read = async (address: string | URL) => (await fetch(address)).text();

/** The many languages and the gallery are built for whoever asks for them. */
const LATE_SCRIPT =
  /"(\/(?:src|node_modules)\/(?!gallery|localisation\/catalogues|date-fns\/locale)[^"?]+\.bundle\?[^"]+)"/g;

/** What a script loads later. */
const findLateScripts = (script: string) => [...script.matchAll(LATE_SCRIPT)].map(([, path = '']) => path);

/** The first request for a script builds it, so nobody has to look at an empty page until the first screen is there. */
async function buildApp(origin: string) {
  for (;;) {
    const path = /<script src="([^"]+)"/.exec(await read(origin))?.[1];
    if (path) {
      const script = await read(new URL(path.replaceAll('&amp;', '&'), origin));
      const firstScreen = findLateScripts(script).find((late) => late.includes('/AuthNavigatorScreen.'));
      if (firstScreen) await read(new URL(firstScreen, origin));
      return script;
    }
    await wait(200);
  }
}

/** What somebody comes to first, in order. */
const WAY_IN = ['/LoggedOut/', '/AppNavigatorScreen.', '/Home/', '/Talk/', '/Explore/', '/Track/', ''];

/** One after the other, which leaves the bundler time for whatever somebody presses meanwhile. */
async function buildLateScripts(origin: string, firstScript: string) {
  const waiting = new Set(findLateScripts(firstScript));
  const built = new Set<string>();
  while (waiting.size > 0) {
    const [next = ''] = WAY_IN.flatMap((part) => [...waiting].filter((path) => path.includes(part)));
    const script = await read(new URL(next, origin));
    built.add(next);
    for (const path of findLateScripts(script)) waiting.add(path);
    for (const path of built) waiting.delete(path);
  }
}

const alignColumns = (columns: (string | undefined)[]) =>
  columns
    .map((text) => text?.padEnd(27))
    .join('')
    .trimEnd();

async function main(audience?: string, address = findAddress()) {
  const phoneAddress = audience === 'phone' ? address : undefined;
  if (audience && !phoneAddress) {
    console.log('Usage: npm start [-- phone [ADDRESS]]\nThe address is this computer’s in the network of the phone.');
    process.exitCode = 1;
    return;
  }
  writeMissingGoogleFiles('.');
  const bundlerPort = await findFreePort(8081);
  const app = { proxy: `http://127.0.0.1:${bundlerPort}` };
  const { port, origin } = await startBackend({ port: 4000, app, phoneAddress });
  const phoneOrigin = phoneAddress ? `http://${phoneAddress}:${port}` : origin;

  const bundler = spawn(
    process.execPath,
    ['node_modules/expo/bin/cli', 'start', phoneAddress ? '--lan' : '--localhost', '--port', `${bundlerPort}`],
    {
      stdio: ['ignore', 'pipe', 'inherit'],
      env: {
        ...process.env,
        // Or it would write without colours, since it no longer writes to the terminal itself.
        ...(process.stdout.isTTY && { FORCE_COLOR: '1' }),
        // Its keys for phones would open an app without our native parts.
        EXPO_UNSTABLE_HEADLESS: '1',
        EXPO_OFFLINE: '1',
        EXPO_PUBLIC_BACKEND_ORIGIN: phoneOrigin,
      },
    },
  );
  let isBuildingAhead = false;
  createInterface(bundler.stdout).on('line', (line) => {
    // A line for each script would push the address out of sight.
    if (!MISLEADING.test(line) && !(isBuildingAhead && BUILT.test(line))) console.log(line);
  });
  bundler.once('exit', (code) => process.exit(code ?? 0));
  process.once('exit', () => bundler.kill());

  const firstScript = await buildApp(origin);
  const accounts = organisations.map(({ id, name, authType, employeeIds: [number = ''] }) => {
    const person = people.find(({ organisationId }) => organisationId === id);
    return alignColumns([name, SIGN_INS[authType], person?.email, person?.password, number]);
  });
  const specialAccounts = Object.entries(specialPeople).map(([reason, { email, password }]) =>
    alignColumns(['', reason, email, password]),
  );
  console.log(`
Tevoli is open at ${origin}
What it mails lies in the inbox at ${phoneOrigin}/inbox
Each start forgets what was entered before, new accounts and passwords included. Everybody else stays signed in.

Name one of these companies and sign in. To register, make up another address there, and use the number beside it.
${accounts.join('\n')}

More people at ${organisations[0]?.name}, whose app differs:
${specialAccounts.join('\n')}

For a phone, begin with "npm start -- phone". Then run "npx expo run:ios --device --no-bundler" or
"npx expo run:android --no-bundler" in another terminal.
`);

  isBuildingAhead = true;
  // What fails here is built when it's asked for.
  await buildLateScripts(origin, firstScript).catch(() => undefined);
  isBuildingAhead = false;
}

void main(...process.argv.slice(3));
