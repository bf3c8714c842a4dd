import { useCallback, useEffect, useState } from 'react';

import { logDevOnlyWarning } from '@/app/logging';
import type { PermissionAnswer } from '@/platform/contract';
import { permissions } from '@/platform/permissions';

/** Whether notifications may be shown, nothing until that is known, and how to ask for it. */
export const useNotificationsPermission = () => {
  const [status, setStatus] = useState<PermissionAnswer>();

  useEffect(() => {
    permissions
      .check(['notifications'])
      .then(({ notifications }) => setStatus(notifications))
      .catch(logDevOnlyWarning);
  }, []);

  const requestPermission = useCallback(async () => {
    try {
      setStatus((await permissions.request(['notifications'])).notifications);
    } catch (error) {
      logDevOnlyWarning(error);
    }
  }, []);

  return [status, requestPermission] as const;
};
