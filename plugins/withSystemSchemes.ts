import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest } from 'expo/config-plugins';

/**
 * Declares the URL schemes that the app opens in other apps. Android blocks undeclared schemes, so links to phone
 * numbers wouldn't work.
 */
export default (config: ExpoConfig, schemes: readonly string[]) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const [queries, ...others] = manifest.queries;
    const kept = queries?.intent?.filter(
      ({ data }) => !data?.some(({ $ }) => schemes.includes($['android:scheme'] ?? '')),
    );
    const added = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [{ ...queries, intent: [...(kept ?? []), ...added] }, ...others];
    return mod;
  });
