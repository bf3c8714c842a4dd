import { Component, type PropsWithChildren } from 'react';

import { logException } from '@/app/logging';

/** What can't be drawn is left out, instead of taking its screen along. */
export class FragmentBoundary extends Component<PropsWithChildren> {
  static getDerivedStateFromError = () => ({ isBroken: true });

  override state = { isBroken: false };

  override componentDidCatch(error: unknown) {
    logException(error);
  }

  override render() {
    return this.state.isBroken ? null : this.props.children;
  }
}
