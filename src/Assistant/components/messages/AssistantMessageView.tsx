import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { device } from '@/platform/device';

import type { MessageChunk } from '../../state/messages';
import { CategoryCard } from '../markdown/CategoryCard';
import { ContentCard } from '../markdown/ContentCard';
import { ReactComponentRegistryProvider } from '../markdown/ReactComponentRegistry';
import { BLOCK_GAP, useMarkdownWithComponents } from '../markdown/useMarkdownWithComponents';
import { AssistantIcon } from './AssistantIcon';
import { chunksToSource } from './chunksToSource';

const cards = { ContentCard, CategoryCard };

/** Enough to fill a screen. The rest of a long reply follows without holding anything up. */
const FIRST_BLOCKS = 8;

interface Props {
  chunks: readonly MessageChunk[];
  /** The reply is still coming. */
  isStreaming: boolean;
}

/** What the coach says. */
export const AssistantMessageView = ({ chunks, isStreaming }: Props) => {
  const [fadesIn] = useState(isStreaming && !device.reducedMotion.current());
  const blocks = useMarkdownWithComponents(chunksToSource(chunks), { isGrowing: isStreaming, fadesIn });
  // What grows isn't put off: on a slow phone its next words would come first, again and again.
  const isWhole = useDeferredValue(true, isStreaming);

  return (
    <>
      <AssistantIcon />
      <ReactComponentRegistryProvider components={cards}>
        <View style={styles.blocks}>{isWhole ? blocks : blocks.slice(0, FIRST_BLOCKS)}</View>
      </ReactComponentRegistryProvider>
    </>
  );
};

const styles = StyleSheet.create({ blocks: { gap: BLOCK_GAP } });
