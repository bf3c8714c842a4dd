/** What differs between deployments. The meaning of each value is told beside the module that reads it. */
export interface Settings {
  ENVIRONMENT: string;
  GRAPHQL_API: string;
  BE_GATEWAY_API: string;
  LAUNCH_DARKLY_CLIENT_KEY: string;
  CDN_BASE_URL: string;
  AMPLITUDE_API_KEY: string;
  USER_IMAGES_BASE_URL: string;
  SENTRY_DSN: string;
  QUORVEL_MEET_URL: string;
  TEVOLI_MEET_URL: string;
  DEFAULT_SUPPORTED_LOCALES: string;
  CHAT_API_URL: string;
  AUTH0_CLIENT_ID: string;
  AUTH0_DOMAIN: string;
  AUTH0_AUDIENCE: string;
  AUTH0_MIN_TTL_SECONDS: number;
  QIRO_VOICE_WEBSOCKET_URL: string;
  /** Web links on a subdomain of this domain belong to the app. */
  WEB_DOMAIN: string;
  WEB_SCHEME: 'https' | 'http';
  /** Begin with the stores' own schemes. An https address would open in the in-app browser. */
  PLAY_STORE_LINK: string;
  APP_STORE_LINK: string;
  /** Reads what people write who can't sign in. */
  SUPPORT_EMAIL: string;
  /** A web site with articles. Has no last "/". */
  SUPPORT_SITE_URL: string;
  /** Forms of an outside service, which take what is known already behind a "#". */
  VOICE_FEEDBACK_SURVEY_URL: string;
  COACH_SETTINGS_SURVEY_URL: string;
  BASE_SURVEY_URL: string;
  /** Subdomains that are the service's own web sites, not organisations. */
  IGNORED_SUBDOMAINS: readonly string[];
  /** The vendors' own servers when they are left out. */
  FEATURE_FLAG_SERVICE_URL?: string;
  PRODUCT_ANALYTICS_URL?: string;
}

/** The same for every build. */
export const common = {
  PLAY_STORE_LINK: 'market://details?id=example.tevoli.app',
  APP_STORE_LINK: 'itms-apps://apps.apple.com/app/id1000000000',
  SUPPORT_EMAIL: 'support@tevoli.example',
  IGNORED_SUBDOMAINS: ['www', 'home', 'support', 'status'],
} as const;

/** The locales that every build offers. */
export const OFFERED_LOCALES =
  'bn-BD,de-DE,en-AU,en-GB,en-US,es-419,fr-FR,hi-IN,hu-HU,id-ID,it-IT,ko-KR,ms-MY,pl-PL,pt-BR,ur-PK,vi-VN,zh-CN,zh-Hant,ja-JP';
