import { deployed } from './deployed';
import { local } from './local';
import type { Settings } from './settings';

/** By the names that `EXPO_PUBLIC_ENVIRONMENT` takes when the app is built. */
const tables: Record<string, () => Settings> = {
  development: () => local('development'),
  /** What ships, but against the local back end: for journeys and measurements. */
  rehearsal: () => local('production'),
  staging: () => deployed('staging', 'tevoli-staging.example'),
  production: () => deployed('production', 'tevoli.example'),
};

const chosen = process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'development';
const table = tables[chosen];
if (!table) {
  throw new Error(`EXPO_PUBLIC_ENVIRONMENT is "${chosen}", which is none of ${Object.keys(tables).join(', ')}.`);
}

export const {
  ENVIRONMENT,
  GRAPHQL_API,
  BE_GATEWAY_API,
  LAUNCH_DARKLY_CLIENT_KEY,
  CDN_BASE_URL,
  AMPLITUDE_API_KEY,
  USER_IMAGES_BASE_URL,
  SENTRY_DSN,
  QUORVEL_MEET_URL,
  TEVOLI_MEET_URL,
  DEFAULT_SUPPORTED_LOCALES,
  CHAT_API_URL,
  AUTH0_CLIENT_ID,
  AUTH0_DOMAIN,
  AUTH0_AUDIENCE,
  AUTH0_MIN_TTL_SECONDS,
  QIRO_VOICE_WEBSOCKET_URL,
  WEB_DOMAIN,
  WEB_SCHEME,
  PLAY_STORE_LINK,
  APP_STORE_LINK,
  SUPPORT_EMAIL,
  SUPPORT_SITE_URL,
  VOICE_FEEDBACK_SURVEY_URL,
  COACH_SETTINGS_SURVEY_URL,
  BASE_SURVEY_URL,
  IGNORED_SUBDOMAINS,
  FEATURE_FLAG_SERVICE_URL,
  PRODUCT_ANALYTICS_URL,
}: Settings = table();

export const TALK_BOOKING_HELP_ARTICLE_URL = `${SUPPORT_SITE_URL}/en/article/506cb9`;
