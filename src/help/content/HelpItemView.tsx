import { useQuery } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, LayoutAnimation, StyleSheet, View } from 'react-native';

import { contentContainerStyle, formStyle } from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useDeferredCells } from '@/design/useDeferredCells';

import { reportHelpResource } from '../reportHelpResource';
import type { HelpAppParamList } from '../routes';
import { HELP_ASSET_TOKEN_QUERY } from './documents';
import { HelpContentItem } from './HelpContentItem';
import { HelpDisclaimer } from './HelpDisclaimer';
import { HelpHTML } from './HelpHTML';
import type { HelpFolder } from './nodes';

/** Leaves out the title where the header has it already. */
const Heading = ({ title, description, summary }: Pick<HelpFolder, 'title' | 'description' | 'summary'>) => {
  const { colors, typography } = useTheme();
  const isTitled = useRoute<RouteProp<HelpAppParamList, 'HelpContentFolder'>>().params.title === title;
  if (isTitled && !description && !summary) return null;

  return (
    <View style={[styles.heading, { borderColor: colors.border.secondary }]}>
      {!isTitled && (
        <BodyText color={colors.text.primary} sizes={[FontSizes.fontSize24]} weight={typography.fontWeights.bold}>
          {title}
        </BodyText>
      )}
      {description ? (
        <HelpHTML html={description} />
      ) : (
        summary && <BodyText sizes={[FontSizes.fontSize24]}>{summary}</BodyText>
      )}
    </View>
  );
};

const FIRST_ARTICLES = 8;

interface Props {
  folder: HelpFolder;
  /** The article that is open from the start. */
  expandContentId?: string;
}

/** A folder of articles, each of which opens in its place. */
export const HelpItemView = ({ folder, expandContentId }: Props) => {
  const { data } = useQuery(HELP_ASSET_TOKEN_QUERY);
  const Cell = useDeferredCells({ first: FIRST_ARTICLES, height: 80 });
  const articles = (folder.items ?? []).filter((item) => item !== null);
  // Kept here, since the list drops lines that are far away.
  const [openIds, setOpenIds] = useState<readonly string[]>(expandContentId ? [expandContentId] : []);

  const reportFirst = useEffectEvent(() => {
    const article = articles.find(({ id }) => id === expandContentId);
    if (article) void reportHelpResource({ title: article.title ?? '', contentId: article.id });
  });
  useEffect(() => reportFirst(), []);

  const [toggle] = useState(() => (id: string, title: string) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpenIds((ids) => (ids.includes(id) ? ids.filter((openId) => openId !== id) : [...ids, id]));
    void reportHelpResource({ title, contentId: id });
  });

  return (
    <FlatList
      CellRendererComponent={Cell}
      ListFooterComponent={HelpDisclaimer}
      ListHeaderComponent={<Heading {...folder} />}
      contentContainerStyle={styles.list}
      data={articles}
      extraData={openIds}
      initialNumToRender={FIRST_ARTICLES}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <HelpContentItem
          article={item}
          assetToken={data?.getAssetToken?.assetToken}
          isOpen={openIds.includes(item.id)}
          onPress={toggle}
        />
      )}
    />
  );
};

const styles = StyleSheet.create({
  list: { ...contentContainerStyle, ...formStyle },
  heading: { gap: 12, minHeight: 45, paddingVertical: 20, borderBottomWidth: 1 },
});
