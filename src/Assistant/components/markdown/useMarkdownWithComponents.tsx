import { astToNative, parser } from 'markdown-to-jsx/native';
import { memo, type ReactElement, useMemo } from 'react';

import { FadeIn } from '@/platform/FadeIn';

import { readComponentTag, resolveReferences, splitBlocks } from './blocks';
import { useReactComponentRegistry } from './ReactComponentRegistry';
import { createRenderRule, roles } from './renderer';
import { useMarkdownStyles } from './useMarkdownStyles';

interface BlockProps {
  source: string;
  /** More of it may come, so that what isn't closed yet isn't shown as written. */
  isGrowing: boolean;
}

const TextBlock = ({ source, isGrowing }: BlockProps) => {
  const styles = useMarkdownStyles();
  const nodes = parser(source, {
    disableFrontmatter: true,
    disableParsingRawHTML: true,
    forceBlock: true,
    optimizeForStreaming: isGrowing,
  });
  return astToNative(nodes, {
    overrides: roles,
    renderRule: createRenderRule(styles),
    styles,
    wrapperProps: { style: { gap: BLOCK_GAP } },
  });
};

const FormattedBlock = ({ source, isGrowing }: BlockProps) => {
  const tag = readComponentTag(source);
  const components = useReactComponentRegistry();
  if (!tag) return <TextBlock isGrowing={isGrowing} source={source} />;
  const Component = components[tag.componentName];
  return Component && <Component props={tag.componentProps} />;
};

/** Drawn again only when its own text changes. */
const Block = memo(function Block({ fadesIn, ...props }: BlockProps & { fadesIn: boolean }) {
  const block = <FormattedBlock {...props} />;
  return fadesIn ? <FadeIn>{block}</FadeIn> : block;
});

export const BLOCK_GAP = 16;

interface Options {
  /** More of the text is to come. */
  isGrowing: boolean;
  /** Lets each block appear gently. */
  fadesIn: boolean;
}

/** The blocks of a text. A component's tag gives way to the registered component. */
export const useMarkdownWithComponents = (source: string, { isGrowing, fadesIn }: Options): ReactElement[] =>
  // React's compiler passes over a hook that calls no other.
  useMemo(() => {
    const blocks = resolveReferences(splitBlocks(source));
    return blocks.flatMap((block, index) =>
      block ? (
        <Block
          fadesIn={fadesIn}
          isGrowing={isGrowing && index === blocks.length - 1}
          // Nothing ever comes before a block.
          key={index}
          source={block}
        />
      ) : (
        []
      ),
    );
  }, [source, isGrowing, fadesIn]);
