import type { ExpoConfig } from 'expo/config';
import { require as load } from 'tsx/cjs/api';

const CREDENTIALS = [
  'EXPO_PUBLIC_LAUNCH_DARKLY_CLIENT_KEY',
  'EXPO_PUBLIC_AMPLITUDE_API_KEY',
  'EXPO_PUBLIC_SENTRY_DSN',
  'EXPO_PUBLIC_AUTH0_CLIENT_ID',
  'BRAZE_ANDROID_API_KEY',
  'BRAZE_IOS_API_KEY',
  'BRAZE_ENDPOINT',
  'GOOGLE_SERVICES_JSON',
  'GOOGLE_SERVICE_INFO_PLIST',
  'SENTRY_AUTH_TOKEN',
  'SENTRY_ORG',
  'SENTRY_PROJECT',
];

const { EXPO_PUBLIC_ENVIRONMENT: environment = 'development', NODE_ENV } = process.env;
const isDeployed = ['staging', 'production'].includes(environment);
const isRelease = NODE_ENV === 'production';

// A release that doesn't know what it is for would look for the local back end.
const needed = isDeployed ? CREDENTIALS : isRelease ? ['EXPO_PUBLIC_ENVIRONMENT'] : [];
const missing = needed.filter((name) => !process.env[name]).join(', ');
const complaint =
  missing && `Missing in the environment: ${missing}. In Xcode and Android Studio it always is: build in a terminal.`;
if (isRelease && complaint) throw new Error(complaint);

const { AUTH0_DOMAIN, WEB_DOMAIN, WEB_SCHEME }: typeof import('./src/env') = load('./src/env/index.ts', __filename);

/** Each organisation has a host of its own, whose links open the app. */
const WEB_HOSTS = `*.${WEB_DOMAIN.replace(/:.*/, '')}`;

const CREAM = '#fff9ef';
const NOTIFICATION_ICON = './assets/notification-icon.xml';
/** Of what the app opens outside. */
const SYSTEM_SCHEMES = ['mailto', 'tel', 'sms', 'market', 'itms-apps'];

const INTER = 'node_modules/@expo-google-fonts/inter';
const inter = [
  { path: `${INTER}/400Regular/Inter_400Regular.ttf`, weight: 400 },
  { path: `${INTER}/500Medium/Inter_500Medium.ttf`, weight: 500 },
  { path: `${INTER}/600SemiBold/Inter_600SemiBold.ttf`, weight: 600 },
  { path: `${INTER}/700Bold/Inter_700Bold.ttf`, weight: 700 },
];
const singleFaces = {
  'FeatureTextApp-Regular': './assets/fonts/FeatureTextApp-Regular.ttf',
  'National2Compressed-Extrabold': './assets/fonts/National2Compressed-Extrabold.ttf',
  'IBMPlexMono-Regular': 'node_modules/@expo-google-fonts/ibm-plex-mono/400Regular/IBMPlexMono_400Regular.ttf',
};

/** Source maps and symbols for crash reports, which are sent with SENTRY_AUTH_TOKEN. A build without it would fail. */
const uploads: [string, object][] = isDeployed
  ? [['@sentry/react-native', { organization: process.env.SENTRY_ORG, project: process.env.SENTRY_PROJECT }]]
  : [];

const config: ExpoConfig = {
  name: 'Tevoli',
  slug: 'tevoli',
  scheme: 'tevoli',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  backgroundColor: CREAM,
  icon: './assets/icon.png',
  // Unless told another place, the tools take src/app for the screens of Expo Router, and say so at each start.
  extra: { router: { root: 'app' } },
  // Draws again only what an answer or a press has changed.
  experiments: { reactCompiler: true },
  ios: {
    bundleIdentifier: 'example.tevoli.app',
    supportsTablet: true,
    googleServicesFile: process.env.GOOGLE_SERVICE_INFO_PLIST ?? './GoogleService-Info.plist',
    icon: { light: './assets/icon.png', dark: './assets/dark-icon.png', tinted: './assets/tinted-icon.png' },
    associatedDomains: [`applinks:${WEB_HOSTS}`],
    // Xcode writes "production" when it signs for the store. Here that would keep every other build off the phones.
    entitlements: { 'aps-environment': 'development' },
    // Nothing but the usual kinds, such as https. Left open, the question holds up each upload.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      LSApplicationQueriesSchemes: SYSTEM_SCHEMES,
      // Packages could ask for these, and the store wants a reason from whoever has them.
      NSCameraUsageDescription: 'A call with your coach has no picture: the camera stays off.',
      NSLocationWhenInUseUsageDescription: 'Tevoli doesn’t ask where you are.',
      NSPhotoLibraryUsageDescription: 'Tevoli doesn’t look at your photos.',
      UIBackgroundModes: ['remote-notification'],
    },
  },
  android: {
    package: 'example.tevoli.app',
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: { scheme: WEB_SCHEME, host: WEB_HOSTS },
      },
    ],
    permissions: ['android.permission.POST_NOTIFICATIONS', 'android.permission.RECORD_AUDIO'],
    // The template and packages would bring them along.
    blockedPermissions: [
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.ACCESS_NOTIFICATION_POLICY',
      'android.permission.ACCESS_WIFI_STATE',
      'android.permission.BLUETOOTH_ADMIN',
      'android.permission.CAMERA',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.SCHEDULE_EXACT_ALARM',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.USE_BIOMETRIC',
      'android.permission.USE_FINGERPRINT',
      'android.permission.VIBRATE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'com.google.android.gms.permission.AD_ID',
    ],
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON ?? './google-services.json',
    adaptiveIcon: {
      backgroundColor: CREAM,
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/monochrome-icon.png',
    },
  },
  web: { bundler: 'metro', output: 'single', lang: 'en-GB', favicon: './assets/favicon.png' },
  plugins: [
    ['./plugins/withCredentials.ts', complaint],
    './plugins/withGradleMemory.ts',
    // Each one changes what those below it have made.
    './plugins/withSceneDelegate.ts',
    './plugins/withLanguages.ts',
    './plugins/withPushMessages.ts',
    './plugins/withFreshLinks.ts',
    ['./plugins/withSystemSchemes.ts', SYSTEM_SCHEMES],
    ['./plugins/withNotificationIcon.ts', NOTIFICATION_ICON],
    ['expo-splash-screen', { backgroundColor: CREAM, image: './assets/system-splash.png', imageWidth: 73 }],
    [
      'expo-font',
      {
        // An iPhone finds a face by the names inside its file, Android by the name given here.
        ios: { fonts: [...inter.map(({ path }) => path), ...Object.values(singleFaces)] },
        android: {
          fonts: [
            { fontFamily: 'Inter', fontDefinitions: inter },
            ...Object.entries(singleFaces).map(([fontFamily, path]) => ({
              fontFamily,
              fontDefinitions: [{ path, weight: 400 }],
            })),
          ],
        },
      },
    ],
    // The screens are laid out from the left in every language, also on a phone that mirrors others.
    ['expo-localization', { supportsRTL: false }],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-web-browser',
    // Told nothing of the calendar or the microphone, the packages leave the app's own texts as they are.
    ['expo-calendar', { remindersPermission: false }],
    ['expo-audio', { enableBackgroundPlayback: true }],
    ['react-native-notify-kit', { android: { foregroundService: { types: ['microphone'] } } }],
    // Names the mail programs that an iPhone may look for.
    'react-native-email-link',
    ['react-native-permissions', { iosPermissions: ['Microphone', 'Notifications'] }],
    ['react-native-auth0', { domain: AUTH0_DOMAIN.replace(/^https?:\/\/([^:/]*).*/, '$1') }],
    ...uploads,
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    ['@react-native-firebase/messaging', { android: { notificationIcon: NOTIFICATION_ICON } }],
    [
      'expo-build-properties',
      {
        ios: {
          // Firebase's libraries are frameworks.
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging'],
          // Built with Xcode 27, an app without scenes ends while it starts.
          enableSceneSupport: true,
        },
      },
    ],
    [
      '@braze/expo-plugin',
      {
        androidApiKey: process.env.BRAZE_ANDROID_API_KEY,
        iosApiKey: process.env.BRAZE_IOS_API_KEY,
        baseUrl: process.env.BRAZE_ENDPOINT,
        enableSdkAuthentication: true,
        // The app asks for the permission itself, and hands over an Android phone's token at each sign-in.
        enableBrazeIosPush: true,
        // A message's link to the service opens the app, not the browser.
        iosForwardUniversalLinks: true,
        iosRequestPushPermissionsAutomatically: false,
        enableFirebaseCloudMessaging: false,
        androidHandlePushDeepLinksAutomatically: true,
        androidNotificationSmallIcon: '@drawable/notification_icon',
      },
    ],
  ],
};

export default config;
