import { commonSettings, SUPPORTED_LOCALES_CSV, type Settings } from './settings';

/**
 * Returns the settings of a deployed environment, whose services share one domain. Credentials come from the build
 * environment and are never committed.
 */
export const createDeployedSettings = (ENVIRONMENT: string, domain: string): Settings => ({
  ...commonSettings,
  ENVIRONMENT,
  GRAPHQL_API: `https://api.${domain}/graphql`,
  BE_GATEWAY_API: `https://gateway.${domain}/graphql`,
  LAUNCH_DARKLY_CLIENT_KEY: process.env.EXPO_PUBLIC_LAUNCH_DARKLY_CLIENT_KEY ?? '',
  CDN_BASE_URL: `https://cdn.${domain}/content`,
  AMPLITUDE_API_KEY: process.env.EXPO_PUBLIC_AMPLITUDE_API_KEY ?? '',
  USER_IMAGES_BASE_URL: `//cdn.${domain}/users/`,
  SENTRY_DSN: process.env.EXPO_PUBLIC_SENTRY_DSN ?? '',
  QUORVEL_MEET_URL: `https://quorvel-meet.${domain}/`,
  TEVOLI_MEET_URL: `https://meet.${domain}/`,
  DEFAULT_SUPPORTED_LOCALES: SUPPORTED_LOCALES_CSV,
  CHAT_API_URL: `https://chat.${domain}`,
  AUTH0_CLIENT_ID: process.env.EXPO_PUBLIC_AUTH0_CLIENT_ID ?? '',
  AUTH0_DOMAIN: `login.${domain}`,
  AUTH0_AUDIENCE: `https://api.${domain}`,
  AUTH0_MIN_TTL_SECONDS: 900,
  QIRO_VOICE_WEBSOCKET_URL: `wss://voice.${domain}`,
  SUPPORT_SITE_URL: `https://support.${domain}`,
  VOICE_FEEDBACK_SURVEY_URL: `https://surveys.${domain}/voice`,
  COACH_SETTINGS_SURVEY_URL: `https://surveys.${domain}/coach`,
  BASE_SURVEY_URL: `https://surveys.${domain}/home`,
  WEB_DOMAIN: domain,
  WEB_SCHEME: 'https',
});
