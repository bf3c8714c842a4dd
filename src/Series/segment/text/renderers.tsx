import type { HTMLFragmentRenderer, HTMLFragmentRendererMap, ListItemPosition } from '@/design/HTMLFragment';
import { ListItem } from '@/design/HTMLFragment/ListItem';
import { BodyText } from '@/design/text';
import { FontSizes, FontWeights, type FontWeight } from '@/design/tokens';

const sizes = [FontSizes.fontSize16];

const createParagraphRenderer =
  (marginBottom: number, weight?: FontWeight): HTMLFragmentRenderer =>
  (_, children, { fontStyle, textAlign, writingDirection }, { key, isNested }) => (
    <BodyText
      italic={fontStyle === 'italic'}
      key={key}
      sizes={sizes}
      style={{ marginBottom: isNested ? 0 : marginBottom, textAlign, writingDirection }}
      weight={isNested ? undefined : weight}
    >
      {children}
    </BodyText>
  );

const getMark = ({ number, isInNumberedList, isOuterListBulleted }: ListItemPosition) => {
  if (isInNumberedList) return `${number}. `;
  return isOuterListBulleted ? '◦' : '•';
};

const li: HTMLFragmentRenderer = (_, children, _styles, { key, listPlace }) => (
  <ListItem key={key} mark={listPlace && getMark(listPlace)} positionInList={listPlace} sizes={sizes}>
    {children}
  </ListItem>
);

export const segmentIntroRenderers: HTMLFragmentRendererMap = {
  li,
  p: createParagraphRenderer(14, FontWeights.fontWeight500),
};

export const segmentBodyRenderers: HTMLFragmentRendererMap = { li, p: createParagraphRenderer(8) };
