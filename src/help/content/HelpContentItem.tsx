import { memo, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Chevron } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import { ArticleIcon } from './ArticleIcon';
import { HelpHTML } from './HelpHTML';
import type { HelpEntry } from './nodes';

const ARROW_ANIMATION_DURATION = 300;

/** Points right while closed, and down while open. */
const TurningChevron = ({ isOpen }: { isOpen: boolean }) => {
  const [turn] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  const wasOpen = useRef(isOpen);

  useEffect(() => {
    // Sixty that turn to where they are would hold up the screen.
    if (isOpen === wasOpen.current) return;
    wasOpen.current = isOpen;
    Animated.timing(turn, {
      toValue: isOpen ? 1 : 0,
      duration: ARROW_ANIMATION_DURATION,
      useNativeDriver: true,
    }).start();
  }, [turn, isOpen]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Chevron height={14} primaryColor={useTheme().colors.text.secondary} width={14} />
    </Animated.View>
  );
};

interface Props {
  article: HelpEntry;
  assetToken: string | null | undefined;
  isOpen: boolean;
  onLayout?: () => void;
  onPress: (id: string, title: string) => void;
}

/** A line of the folder that opens to the article's text. */
export const HelpContentItem = memo(function HelpContentItem({
  article,
  assetToken,
  isOpen,
  onLayout,
  onPress,
}: Props) {
  const { colors } = useTheme();
  const { id, summary, body, icon, iconAsset } = article;
  const title = article.title ?? '';
  const iconAddress = iconAsset?.path && assetToken ? `${iconAsset.path}?${assetToken}` : icon;

  // Sixty long texts at once would keep the screen waiting.
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);

  return (
    <View onLayout={onLayout} style={[styles.item, { borderColor: colors.border.secondary }]}>
      <Touchable
        accessibilityHint={summary ?? undefined}
        accessibilityLabel={title}
        activeOpacity={0.8}
        aria-expanded={isOpen}
        onPress={() => onPress(id, title)}
        style={styles.header}
      >
        <ArticleIcon address={iconAddress} title={title} />
        <View style={styles.texts}>
          <BodyText color={colors.text.primary} sizes={[FontSizes.fontSize24]}>
            {title}
          </BodyText>
          {summary && <BodyText sizes={[FontSizes.fontSize14]}>{summary}</BodyText>}
        </View>
        <TurningChevron isOpen={isOpen} />
      </Touchable>
      {isDrawn && (
        <View style={isOpen ? styles.body : styles.closed}>
          <HelpHTML html={body ?? ''} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  item: { borderBottomWidth: 1 },
  header: { flexDirection: 'row', alignItems: 'center', paddingTop: 10, paddingBottom: 12 },
  texts: { flex: 1, marginRight: 15 },
  body: { paddingBottom: 12 },
  // Its links are out of reach, too.
  closed: { display: 'none' },
});
