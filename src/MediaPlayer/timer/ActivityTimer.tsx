import { type ComponentType, createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';

import { withProps } from '@/app/withProps';
import { appLife } from '@/platform/appLife';

import { type ActivityTimer, createActivityTimer } from './createActivityTimer';

export interface TimerProps {
  timerDispatch: ActivityTimer;
}

/** Without a provider a player counts for nobody. */
const TimerContext = createContext(createActivityTimer());

/** All that is drawn below shares one timer. */
export const TimerProvider = ({ children }: PropsWithChildren) => {
  const [timer] = useState(createActivityTimer);
  useEffect(() => appLife.onChange(timer.update), [timer]);
  return <TimerContext.Provider value={timer}>{children}</TimerContext.Provider>;
};

export const withTimerProvider = <Props extends object>(Component: ComponentType<Props>) =>
  function WithTimerProvider(props: Props) {
    return (
      <TimerProvider>
        <Component {...props} />
      </TimerProvider>
    );
  };

export const useTimerDispatch = () => useContext(TimerContext);

export const withTimerDispatch = withProps((): TimerProps => ({ timerDispatch: useTimerDispatch() }));

export const withTimerFocus = (isOnlyInFront: boolean) =>
  withProps(({ timerDispatch }: TimerProps) => ({
    onActive: () => timerDispatch.start(isOnlyInFront),
    onInactive: () => timerDispatch.stop(),
  }));

/** Silence doesn't count, whoever paused: the person, the lock screen or a telephone call. */
export const useTimerRest = (isSounding: boolean) => {
  const timer = useTimerDispatch();
  useEffect(() => {
    timer.rest(!isSounding);
    // A player that failed makes no sound any more.
    return () => timer.rest(true);
  }, [timer, isSounding]);
};
