import { useNavigation } from '@react-navigation/native';

import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import Menu from '@/design/Menu';
import { logOpenedHelpResource } from '@/help';
import { useTranslation } from '@/localisation';

interface HelpFolder {
  id: string;
  title: string | null;
  summary: string | null;
}

/** Menu of help topics for users whose employer doesn't pay for support services. */
export const HelpMenu = ({ items }: { items: readonly HelpFolder[] }) => {
  const { t } = useTranslation('navigation');
  const navigation = useNavigation();

  const open = ({ id, title }: HelpFolder) => {
    if (!title) return;
    track('help-resource-opened', { resourceCardTitle: title });
    void logOpenedHelpResource({ title, contentId: id });
    navigation.navigate(RouteName.HelpContentFolder, { id, title, analyticsProps: { id, title } });
  };

  return (
    <Menu
      items={items.map((folder) => ({
        id: folder.id,
        title: folder.title ?? '',
        subtitle: folder.summary ?? undefined,
        onPress: () => open(folder),
      }))}
      title={t('utilities_screen.help_menu.title')}
    />
  );
};
