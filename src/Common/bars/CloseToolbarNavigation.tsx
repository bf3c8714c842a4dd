import { RouteName } from '@/app/navigation/routeNames';

import { CloseToolbar, type Navigation } from './CloseToolbar';

/** Leaves the whole flow. One that was opened by its address has nothing below it, and leads to the app's start. */
const leaveFlow = (navigation: Navigation) => {
  const parent = navigation.getParent();
  if (parent?.canGoBack()) parent.goBack();
  else navigation.reset({ index: 0, routes: [{ name: RouteName.App }] });
};

interface CloseToolbarNavigationProps {
  /** Takes the place of leaving. */
  cb?: (navigation: Navigation) => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

export const CloseToolbarNavigation = ({ cb = leaveFlow, ...props }: CloseToolbarNavigationProps) => (
  <CloseToolbar {...props} onRequestClose={cb} />
);
