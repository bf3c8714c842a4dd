import { CommonActions, type NavigationContainerRef } from '@react-navigation/native';
import { createRef, type RefObject } from 'react';

type Routes = ReactNavigation.RootParamList;

export const navigationRef = createRef<NavigationContainerRef<Routes>>();

export const isReadyRef: RefObject<boolean> = { current: false };

/** Navigates from code outside of components. Does nothing until the navigation container is ready. */
export const NavigationService = {
  navigate<Name extends keyof Routes>(name: Name, params?: Routes[Name]) {
    if (isReadyRef.current) {
      navigationRef.current?.dispatch(CommonActions.navigate(name, { ...params }));
    }
  },
};
