import { backendOrigin } from './backendOrigin';
import { commonSettings, SUPPORTED_LOCALES_CSV, type Settings } from './settings';

const { host, port } = new URL(backendOrigin);

/** The local back end simulates every service, so the credentials here are only placeholders. */
export const createLocalBackendSettings = (environmentName: string): Settings => ({
  ...commonSettings,
  ENVIRONMENT: environmentName,
  GRAPHQL_API: `${backendOrigin}/graphql`,
  BE_GATEWAY_API: `${backendOrigin}/gateway`,
  LAUNCH_DARKLY_CLIENT_KEY: 'mob-00000000-0000-0000-0000-000000000000',
  CDN_BASE_URL: `${backendOrigin}/media`,
  AMPLITUDE_API_KEY: '0'.repeat(32),
  USER_IMAGES_BASE_URL: `//${host}/user-images/`,
  SENTRY_DSN: `http://${'0'.repeat(32)}@${host}/reports/1`,
  QUORVEL_MEET_URL: `${backendOrigin}/meet/quorvel/`,
  TEVOLI_MEET_URL: `${backendOrigin}/meet/tevoli/`,
  DEFAULT_SUPPORTED_LOCALES: SUPPORTED_LOCALES_CSV,
  CHAT_API_URL: `${backendOrigin}/chat`,
  AUTH0_CLIENT_ID: '0'.repeat(32),
  AUTH0_DOMAIN: `${backendOrigin}/identity`,
  AUTH0_AUDIENCE: backendOrigin,
  AUTH0_MIN_TTL_SECONDS: 900,
  QIRO_VOICE_WEBSOCKET_URL: `ws://${host}/rooms`,
  SUPPORT_SITE_URL: `${backendOrigin}/support`,
  VOICE_FEEDBACK_SURVEY_URL: `${backendOrigin}/surveys/voice`,
  COACH_SETTINGS_SURVEY_URL: `${backendOrigin}/surveys/coach`,
  BASE_SURVEY_URL: `${backendOrigin}/surveys/home`,
  WEB_DOMAIN: `tevoli.localhost:${port}`,
  WEB_SCHEME: 'http',
  FEATURE_FLAG_SERVICE_URL: `${backendOrigin}/flags`,
  PRODUCT_ANALYTICS_URL: `${backendOrigin}/analytics`,
});
