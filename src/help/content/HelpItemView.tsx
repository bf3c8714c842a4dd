import { useQuery } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, LayoutAnimation, StyleSheet, View } from 'react-native';

import { contentContainerStyle, formStyle } from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useDeferredCells } from '@/design/useDeferredCells';
import { ASSET_TOKEN_QUERY } from '@/Shorts/downloads/documents';

import { reportHelpResource } from '../reportHelpResource';
import type { HelpAppParamList } from '../routes';
import { HelpContentItem } from './HelpContentItem';
import { HelpDisclaimer } from './HelpDisclaimer';
import { HelpHTML } from './HelpHTML';
import type { HelpEntry, HelpFolder } from './nodes';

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
  /** The article that is open, and in view, from the start. */
  expandContentId?: string;
}

/** A folder of articles, each of which opens in its place. */
export const HelpItemView = ({ folder, expandContentId }: Props) => {
  // Asked for by itself: without pictures the articles can still be read.
  const { data } = useQuery(ASSET_TOKEN_QUERY);
  const articles = (folder.items ?? []).filter((item) => item !== null);
  const expandedIndex = articles.findIndex(({ id }) => id === expandContentId);
  // Only what is drawn has a place to scroll to.
  const firstArticles = Math.max(FIRST_ARTICLES, expandedIndex + 1);
  const Cell = useDeferredCells({ first: firstArticles, height: 80 });
  // Kept here, since the list drops lines that are far away.
  const [openIds, setOpenIds] = useState<readonly string[]>(expandContentId ? [expandContentId] : []);

  const reportFirst = useEffectEvent(() => {
    const article = articles[expandedIndex];
    if (article) void reportHelpResource({ title: article.title ?? '', contentId: article.id });
  });
  useEffect(() => reportFirst(), []);

  const list = useRef<FlatList<HelpEntry>>(null);
  const wasShown = useRef(false);

  const [toggle] = useState(() => (id: string, title: string) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpenIds((ids) => (ids.includes(id) ? ids.filter((openId) => openId !== id) : [...ids, id]));
    void reportHelpResource({ title, contentId: id });
  });

  const showExpanded = () => {
    // Once, or whoever reads elsewhere would be taken back when its text or a picture comes.
    if (wasShown.current) return;
    wasShown.current = true;
    list.current?.scrollToIndex({ index: expandedIndex, animated: false });
  };

  return (
    <FlatList
      CellRendererComponent={Cell}
      ListFooterComponent={HelpDisclaimer}
      ListHeaderComponent={<Heading {...folder} />}
      contentContainerStyle={styles.list}
      data={articles}
      extraData={openIds}
      initialNumToRender={firstArticles}
      keyExtractor={({ id }) => id}
      // The articles have no places yet.
      onScrollToIndexFailed={() => {
        wasShown.current = false;
        requestAnimationFrame(showExpanded);
      }}
      ref={list}
      renderItem={({ item }) => (
        <HelpContentItem
          article={item}
          assetToken={data?.getAssetToken?.assetToken}
          isOpen={openIds.includes(item.id)}
          onLayout={item.id === expandContentId ? showExpanded : undefined}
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
