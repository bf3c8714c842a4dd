import type { NavigationProp } from '@react-navigation/native';

import { RouteName } from '@/app/navigation/routeNames';

/** Opens a folder of the help contents. If `folder` is missing, opens the list of all folders. */
export const openHelpFolder = (
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>,
  folder: { id: string; title: string | null } | null | undefined,
) => {
  if (!folder) {
    navigation.navigate(RouteName.App, { screen: RouteName.Help });
    return;
  }
  const { id } = folder;
  const title = folder.title ?? '';
  navigation.navigate(RouteName.App, {
    screen: RouteName.HelpContentFolder,
    params: { id, title, analyticsProps: { id, title } },
  });
};
