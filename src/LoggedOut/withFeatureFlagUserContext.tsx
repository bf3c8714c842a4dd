import type { ComponentType } from 'react';

import { useFeatureFlagUserContext } from '@/app/featureFlags';

type UserContext = ReturnType<typeof useFeatureFlagUserContext>;

export const withFeatureFlagUserContext = <Props extends object>(Screen: ComponentType<Props>) =>
  function WithFeatureFlagUserContext(props: Omit<Props, keyof UserContext> & Partial<UserContext>) {
    return <Screen {...({ ...useFeatureFlagUserContext(), ...props } as unknown as Props)} />;
  };
