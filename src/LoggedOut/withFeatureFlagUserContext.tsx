import type { ComponentType } from 'react';

import { useFeatureFlagUserContext } from '@/app/featureFlags';

type UserContext = ReturnType<typeof useFeatureFlagUserContext>;

/** Hands a screen the ways to say for whom flags are worked out. Its own properties win. */
export const withFeatureFlagUserContext = <Props extends object>(Screen: ComponentType<Props>) =>
  function WithFeatureFlagUserContext(props: Omit<Props, keyof UserContext> & Partial<UserContext>) {
    return <Screen {...({ ...useFeatureFlagUserContext(), ...props } as unknown as Props)} />;
  };
