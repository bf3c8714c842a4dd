import { useQuery } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { patience } from '../patience';
import type { HelpAppParamList } from '../routes';
import { useTextsAhead } from '../useTextsAhead';
import { WhenKnown } from '../WhenKnown';
import { HELP_CONTENT_NODE_QUERY } from './documents';
import { HelpCategoryView } from './HelpCategoryView';
import { HelpItemView } from './HelpItemView';

interface Props {
  id: string;
  expandContentId?: string;
}

/** A folder, or an article in its folder. Its first entry decides how a folder looks. */
const HelpNode = ({ id, expandContentId }: Props) => {
  const answer = useQuery(HELP_CONTENT_NODE_QUERY, { variables: { id }, context: patience });
  const node = answer.data?.contentNode;

  if (node?.__typename === 'ContentItem' && node.parentId) return <HelpNode expandContentId={id} id={node.parentId} />;

  const folder = node?.__typename === 'ContentFolder' ? node : undefined;
  const items = (folder?.items ?? []).filter((item) => item !== null);
  return (
    <WhenKnown answer={answer} fillsScreen isKnown={items.length > 0 || Boolean(folder?.description)}>
      {folder && (expandContentId || items[0]?.__typename !== 'ContentFolder') ? (
        <HelpItemView expandContentId={expandContentId} folder={folder} />
      ) : (
        <HelpCategoryView items={items} />
      )}
    </WhenKnown>
  );
};

export const HelpContentScreen = () => {
  const { id } = useRoute<RouteProp<HelpAppParamList, 'HelpContentFolder'>>().params;
  useTextsAhead();

  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
      <HelpNode id={id} key={id} />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
