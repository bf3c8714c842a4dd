import { logException } from '@/app/logging';

/** Reads the data of a card's tag. Null when it can't be read. */
export const safeEncodedParse = (encoded = ''): unknown => {
  const data = encoded.replaceAll('&quot;', '"');
  try {
    return JSON.parse(data);
  } catch {
    // The engine's own error may quote the token too.
    const withoutToken = data.replace(/(asset_token"?\s*:\s*"?)[^",}]*/g, '$1');
    logException(new Error(`Failed to parse data: ${withoutToken}`), {
      tags: { product: 'qiro', feature: 'qiro-chat' },
    });
    return null;
  }
};
