import {
  Component,
  type ComponentType,
  createContext,
  type ErrorInfo,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
  useLayoutEffect,
} from 'react';

import { logException } from '../logging';
import { shieldNewScreen } from './shieldNewScreen';

/** What stands in place of something that could not be drawn. The shell provides it. */
export const ErrorViewContext = createContext<ComponentType<{ onRetry: () => void }>>(() => null);

interface Props {
  /** Takes the place of the context's view. */
  fallback?: ReactNode;
}

/** Keeps a failure from taking more of the app away than what failed. To try again is to draw that anew. */
export class ErrorBoundary extends Component<PropsWithChildren<Props>, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    logException(error, { extra: { componentStack } });
  }

  override render() {
    const { children, fallback } = this.props;
    if (!this.state.hasFailed) return children;
    if (fallback !== undefined) return fallback;
    return (
      <ErrorViewContext.Consumer>
        {(ErrorView) => <ErrorView onRetry={() => this.setState({ hasFailed: false })} />}
      </ErrorViewContext.Consumer>
    );
  }
}

const GuardedScreen = ({ children }: PropsWithChildren) => {
  // The navigation tells of a change a moment after it is drawn, and a press could come between.
  useLayoutEffect(() => {
    shieldNewScreen();
    return shieldNewScreen;
  }, []);

  return <ErrorBoundary>{children}</ErrorBoundary>;
};

/** A navigator's `screenLayout`: its bars and its other screens outlive one that fails. */
export const guardScreen = ({ children }: { children: ReactElement }) => <GuardedScreen>{children}</GuardedScreen>;
