/** Where the key-value store has the last token that push messages to this device go by. */
export const PUSH_TOKEN_KEY = 'fcmToken';
