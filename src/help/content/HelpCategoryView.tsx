import { StackActions, useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { contentContainerStyle, formWidthStyle } from '@/design/ContentContainer';

import { logOpenedHelpResource } from '../logOpenedHelpResource';
import { ContentTile } from './ContentTile';

interface Node {
  id: string;
  title: string | null;
  summary: string | null;
  folderType?: string | null;
}

const Gap = () => <View style={styles.gap} />;

export const HelpCategoryView = ({ items }: { items: readonly Node[] }) => {
  const navigation = useNavigation();

  const open = (id: string, title: string) => {
    if (!navigation.isFocused()) return;
    track('help-resource-opened', { resourceCardTitle: title });
    void logOpenedHelpResource({ title, contentId: id });
    // Folders can contain other folders. `push` lets the user go back through each of them.
    navigation.dispatch(StackActions.push(RouteName.HelpContentFolder, { id, title, analyticsProps: { id, title } }));
  };

  return (
    <FlatList
      ItemSeparatorComponent={Gap}
      contentContainerStyle={styles.list}
      data={items}
      keyExtractor={({ id }) => id}
      renderItem={({ item: { id, title, summary, folderType } }) => (
        <ContentTile
          category={folderType}
          onPress={() => open(id, title ?? '')}
          summary={summary}
          title={title ?? ''}
        />
      )}
    />
  );
};

const styles = StyleSheet.create({
  gap: { height: 16 },
  list: { ...contentContainerStyle, ...formWidthStyle, paddingVertical: 20 },
});
