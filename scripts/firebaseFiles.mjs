// Writes a placeholder for each missing Firebase file, because neither EAS nor Expo can read the iOS settings or
// generate the native projects without these files. Push messages only work with the real files.
import { existsSync, writeFileSync } from 'node:fs';

const APP_ID = 'example.tevoli.app';

/** A placeholder in the format of a real API key. With an invalid format, Firebase would crash the app. */
const API_KEY = 'A'.padEnd(39, '0');

const iosKeys = {
  API_KEY,
  BUNDLE_ID: APP_ID,
  GCM_SENDER_ID: '1',
  GOOGLE_APP_ID: '1:1:ios:1',
  PLIST_VERSION: '1',
  PROJECT_ID: 'placeholder',
};

const placeholders = {
  'google-services.json': JSON.stringify({
    configuration_version: '1',
    project_info: { project_number: '1', project_id: 'placeholder' },
    client: [
      {
        client_info: { mobilesdk_app_id: '1:1:android:1', android_client_info: { package_name: APP_ID } },
        api_key: [{ current_key: API_KEY }],
      },
    ],
  }),
  'GoogleService-Info.plist': `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0"><dict>
${Object.entries(iosKeys)
  .map(([key, value]) => `<key>${key}</key><string>${value}</string>`)
  .join('\n')}
</dict></plist>
`,
};

for (const [name, content] of Object.entries(placeholders)) {
  if (!existsSync(name)) writeFileSync(name, content);
}
