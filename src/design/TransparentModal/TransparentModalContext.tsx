import { createContext, type PropsWithChildren, useState } from 'react';

const nothing = () => undefined;

export const TransparentModalContext = createContext<{
  toggleIsTransparentModalFocused: () => void;
  setIsTransparentModalFocused: (isFocused: boolean) => void;
}>({ toggleIsTransparentModalFocused: nothing, setIsTransparentModalFocused: nothing });

/** Holds whether a sheet is in front. */
export const TransparentModalProvider = ({ children }: PropsWithChildren) => {
  const [, setIsFocused] = useState(false);

  const operations = {
    toggleIsTransparentModalFocused: () => setIsFocused((isFocused) => !isFocused),
    setIsTransparentModalFocused: setIsFocused,
  };

  return <TransparentModalContext.Provider value={operations}>{children}</TransparentModalContext.Provider>;
};
