import { execSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { googleFiles, writeMissingGoogleFiles } from './googleFiles';

const needed = ['app.config.ts', 'assets', 'babel.config.js', 'index.ts', 'package.json', 'src/env', 'tsconfig.json'];

/** Makes the native projects in a place of their own, which shows that config and plugins fit together. */
const folder = mkdtempSync(join(tmpdir(), 'tevoli-'));
try {
  for (const name of [...needed, ...googleFiles.filter(existsSync)]) {
    cpSync(name, join(folder, name), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  writeMissingGoogleFiles(folder);
  execSync('npx expo prebuild --no-install', {
    cwd: folder,
    stdio: 'inherit',
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
  });
} finally {
  rmSync(folder, { recursive: true });
}
