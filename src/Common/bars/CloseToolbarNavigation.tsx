import { RouteName } from '@/app/navigation/routeNames';

import { CloseToolbar, type RootNavigation } from './CloseToolbar';

/**
 * Closes all steps of the flow at once. If a link opened the flow, there is no earlier screen, so the app's start
 * screen opens.
 */
const leaveFlow = (navigation: RootNavigation) => {
  const parent = navigation.getParent();
  if (parent?.canGoBack()) parent.goBack();
  else navigation.reset({ index: 0, routes: [{ name: RouteName.App }] });
};

interface CloseToolbarNavigationProps {
  /** Called when the user presses the close button. By default, all steps of the flow close. */
  cb?: (navigation: RootNavigation) => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

export const CloseToolbarNavigation = ({ cb = leaveFlow, ...props }: CloseToolbarNavigationProps) => (
  <CloseToolbar {...props} onRequestClose={cb} />
);
