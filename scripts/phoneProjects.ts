import assert from 'node:assert/strict';
import { execSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { dependencies } from '../package.json';
import { DEFAULT_SUPPORTED_LOCALES } from '../src/env';
import { googleFiles, writeMissingGoogleFiles } from './googleFiles';

const needed = [
  'app.config.ts',
  'assets',
  'babel.config.js',
  'index.ts',
  'package.json',
  'plugins',
  'src/env',
  'tsconfig.json',
];

const ANDROID_MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const INFO_PLIST = 'ios/Tevoli/Info.plist';
const MAIN_ACTIVITY = 'android/app/src/main/java/example/tevoli/app/MainActivity.kt';

const parts: [file: string, part: RegExp][] = [
  // An iPhone ends an app without scenes, or without what Firebase looks for.
  [INFO_PLIST, /<key>UISceneDelegateClassName<\/key>\s*<string>SceneDelegate</],
  ['ios/Tevoli/AppDelegate.swift', /ExpoReactNativeFactoryProvider \{[^]*FirebaseApp\.configure\(\)/],
  ['ios/Tevoli/GoogleService-Info.plist', /<key>API_KEY<\/key>\s*<string>A[\w-]{38}</],
  ['ios/Tevoli/GoogleService-Info.plist', /<key>GCM_SENDER_ID<\/key>\s*<string>\d+</],
  ['ios/Tevoli/GoogleService-Info.plist', /<key>GOOGLE_APP_ID<\/key>\s*<string>1:\d+:ios:[\da-f]+</],
  ['ios/Tevoli/GoogleService-Info.plist', /<key>PROJECT_ID<\/key>\s*<string>[^<]/],
  // The store may turn an app down that could ask for these and gives no reason.
  [INFO_PLIST, /<key>NSLocationWhenInUseUsageDescription</],
  [INFO_PLIST, /<key>NSPhotoLibraryUsageDescription</],
  // Advertising has no place here.
  ['ios/Podfile', /\$RNFirebaseAnalyticsWithoutAdIdSupport = true/],
  [ANDROID_MANIFEST, /permission\.AD_ID" tools:node="remove"/],
  // A release runs out of what the template allows.
  ['android/gradle.properties', /^org\.gradle\.jvmargs=.*MaxMetaspaceSize=1024m$/m],
  // An old link isn't followed again.
  [MAIN_ACTIVITY, /makeMainActivity[^]*super\.onCreate\(/],
];

const PERMISSION = /<uses-permission\s+android:name="android\.permission\.(\w+)"([^>]*)>/g;

/** All that the app may ask of an Android phone. */
const ANDROID_PERMISSIONS = new Set([
  'ACCESS_NETWORK_STATE',
  'BLUETOOTH',
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
  'FOREGROUND_SERVICE_MICROPHONE',
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'POST_NOTIFICATIONS',
  'READ_CALENDAR',
  'RECORD_AUDIO',
  'WAKE_LOCK',
  'WRITE_CALENDAR',
]);

/** Each brings it along, and Android takes only one kind into an app. */
const CALL_PACKAGES = ['@livekit/react-native', '@livekit/react-native-webrtc'];

const findCallLibrary = (name: string) =>
  /io\.github\.webrtc-sdk:[\w-]+/.exec(readFileSync(`node_modules/${name}/android/build.gradle`, 'utf8'))?.[0];

const getLanguages = (tags: readonly string[]) => new Set(tags.map((tag) => tag.replace(/-.*/, '')));

/** Makes the native projects in a place of their own, which shows that config and plugins fit together. */
const folder = mkdtempSync(join(tmpdir(), 'tevoli-'));
try {
  for (const name of [...needed, ...googleFiles.filter(existsSync)]) {
    cpSync(name, join(folder, name), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  writeMissingGoogleFiles(folder);
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1' };
  execSync('npx expo prebuild --no-install', { cwd: folder, stdio: 'inherit', env });
  // Again over what is there now, which has to stay whole.
  execSync('npx expo prebuild --no-install --no-clean', { cwd: folder, stdio: 'pipe', env });

  const read = (file: string) => readFileSync(join(folder, file), 'utf8');
  for (const [file, part] of parts) assert.match(read(file), part);

  const [, known = ''] = /<key>CFBundleLocalizations<\/key>\s*<array>([^]*?)<\/array>/.exec(read(INFO_PLIST)) ?? [];
  const languages = [...known.matchAll(/<string>(.+)</g)].map(([, tag = '']) => tag);
  assert.deepEqual(getLanguages(languages), getLanguages(DEFAULT_SUPPORTED_LOCALES.split(',')));

  // Android builds nothing from a manifest that names one twice.
  const services = [...read(ANDROID_MANIFEST).matchAll(/<service\s+android:name="([^"]+)"/g)].map(([, name]) => name);
  assert.deepEqual(services, [...new Set(services)]);

  // No call begins without it, and nothing else names its package.
  const linked = execSync('npx expo-modules-autolinking resolve --platform ios --json', { cwd: folder, env });
  assert.match(linked.toString(), /LiveKitExpoAppDelegate/);

  const manifests = [
    join(folder, ANDROID_MANIFEST),
    ...Object.keys(dependencies).map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`),
  ];
  const permissions = manifests
    .filter(existsSync)
    .flatMap((manifest) => [...readFileSync(manifest, 'utf8').matchAll(PERMISSION)])
    .map(([, name, attributes]) => ({ name, isRemoved: attributes?.includes('tools:node="remove"') }));
  const removed = new Set(permissions.filter(({ isRemoved }) => isRemoved).map(({ name }) => name));
  const left = permissions.map(({ name }) => name).filter((name) => !removed.has(name));
  assert.deepEqual(new Set(left), ANDROID_PERMISSIONS);

  const [library, other] = CALL_PACKAGES.map(findCallLibrary);
  assert.ok(library);
  assert.equal(other, library);

  // A release for nobody in particular would look for the back end on the phone.
  const run = (command: string, settings: object) =>
    execSync(`npx expo ${command}`, { cwd: folder, stdio: 'pipe', env: { ...env, ...settings } });
  assert.throws(
    () => run('config', { NODE_ENV: 'production', EXPO_PUBLIC_ENVIRONMENT: '' }),
    /EXPO_PUBLIC_ENVIRONMENT/,
  );

  // With the placeholder no push message would arrive. Whoever only asks for a build elsewhere doesn't have the real one.
  const staging = { EXPO_PUBLIC_ENVIRONMENT: 'staging', GOOGLE_SERVICES_JSON: '' };
  assert.throws(() => run('prebuild --no-install', staging), /GOOGLE_SERVICES_JSON/);
  run('config --json', staging);
} finally {
  rmSync(folder, { recursive: true });
}
