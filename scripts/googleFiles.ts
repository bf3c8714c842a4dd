import { existsSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const APP_ID = 'example.tevoli.app';

const placeholders = {
  'google-services.json': JSON.stringify({
    configuration_version: '1',
    project_info: { project_number: '1', project_id: 'placeholder' },
    client: [
      {
        client_info: { mobilesdk_app_id: '1:1:android:1', android_client_info: { package_name: APP_ID } },
        api_key: [{ current_key: 'placeholder' }],
      },
    ],
  }),
  'GoogleService-Info.plist': `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0"><dict><key>BUNDLE_ID</key><string>${APP_ID}</string></dict></plist>
`,
};

export const googleFiles = Object.keys(placeholders);

/** The native projects can't be made without these. An app that is to receive push messages needs the real ones. */
export function writeMissingGoogleFiles(folder: string) {
  for (const [name, content] of Object.entries(placeholders)) {
    if (!existsSync(join(folder, name))) writeFileSync(join(folder, name), content);
  }
}
