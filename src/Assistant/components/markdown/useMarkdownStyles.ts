import type { NativeStyles } from 'markdown-to-jsx/native';

import { useAccessibilityService } from '@/design/accessibility';
import { createFontStyle } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, LineHeights } from '@/design/tokens';

/** Blocks are kept apart by the column that they stand in. */
const still = { marginTop: 0, marginBottom: 0 };
const list = { ...still, gap: 8 };

/** The looks of a text, by the names of the Markdown library. */
export const useMarkdownStyles = () => {
  const { colors, typography } = useTheme();
  const { isBoldTextEnabled } = useAccessibilityService();
  const { regular, bold } = typography.fontWeights;
  const heading = (size: number) => ({
    ...createFontStyle({ size, weight: bold, isBoldTextEnabled }),
    lineHeight: 1.3 * size,
    color: colors.text.primary,
    ...still,
  });

  return {
    text: {
      ...createFontStyle({ size: FontSizes.fontSize16, weight: regular, isBoldTextEnabled }),
      lineHeight: LineHeights.lineHeight24,
      fontFamily: typography.bodyText.fontFamily,
      color: colors.text.primary,
    },
    paragraph: { lineHeight: LineHeights.lineHeight24, ...still },
    heading1: heading(FontSizes.fontSize20),
    heading2: heading(FontSizes.fontSize18),
    heading3: heading(FontSizes.fontSize16),
    heading4: heading(FontSizes.fontSize16),
    heading5: heading(FontSizes.fontSize16),
    heading6: heading(FontSizes.fontSize16),
    strong: { fontWeight: bold },
    em: { fontStyle: 'italic' },
    del: { textDecorationLine: 'line-through' },
    link: { color: colors.text.link, textDecorationLine: 'underline' },
    listOrdered: list,
    listUnordered: list,
    listItem: { gap: 8 },
    blockquote: { ...still, borderLeftColor: colors.border.secondary },
    codeBlock: { ...still, backgroundColor: colors.background.secondary },
    table: { ...still, borderColor: colors.border.secondary },
    tableHeader: { backgroundColor: colors.background.secondary },
    tableCellDivider: { borderRightColor: colors.border.secondary },
    tableRowDivider: { borderBottomColor: colors.border.secondary },
  } satisfies NativeStyles;
};
