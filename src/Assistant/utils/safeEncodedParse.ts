import { logException } from '@/app/logging';

/** Decodes the data of a content card in the AI coach's reply. Returns null if the data is invalid. */
export const safeEncodedParse = (encoded = ''): unknown => {
  const data = encoded.replaceAll('&quot;', '"');
  try {
    return JSON.parse(data);
  } catch {
    // Logs a new error instead of the parser's error, because the parser's error might contain the asset token.
    const withoutToken = data.replace(/(asset_token"?\s*:\s*"?)[^",}]*/g, '$1');
    logException(new Error(`Failed to parse data: ${withoutToken}`), {
      tags: { product: 'qiro', feature: 'qiro-chat' },
    });
    return null;
  }
};
