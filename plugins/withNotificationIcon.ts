import { cpSync } from 'node:fs';
import { join } from 'node:path';

import type { ExpoConfig } from 'expo/config';
import { withDangerousMod } from 'expo/config-plugins';

/** File names of the icon on Android: the first for push messages, the second for an ongoing voice call. */
const NAMES = ['notification_icon', 'tevoli_white_transparent'];

export default (config: ExpoConfig, icon: string) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      for (const name of NAMES) {
        cpSync(join(projectRoot, icon), join(platformProjectRoot, `app/src/main/res/drawable/${name}.xml`));
      }
      return mod;
    },
  ]);
