import { StyleSheet } from 'react-native';

import HTMLFragment, { type HTMLFragmentRendererMap } from '@/design/HTMLFragment';
import { ListItem } from '@/design/HTMLFragment/ListItem';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

const sizes = [FontSizes.fontSize14];

const customHtmlRenderers: HTMLFragmentRendererMap = {
  p: (_, children, { color, fontStyle, fontWeight, textAlign, writingDirection }, { key, isNested }) => (
    <BodyText
      key={key}
      sizes={sizes}
      style={[{ color, fontStyle, fontWeight, textAlign, writingDirection }, !isNested && styles.paragraph]}
    >
      {children}
    </BodyText>
  ),
  li: (_, children, _styles, { key, listPlace }) => (
    <ListItem key={key} positionInList={listPlace} sizes={sizes}>
      {children}
    </ListItem>
  ),
};

export const ServiceDescription = ({ description }: { description: string }) => {
  const { primary } = useTheme().colors.text;

  return (
    <HTMLFragment
      fontStyle={{ color: primary, fontSize: FontSizes.fontSize14 }}
      html={description}
      renderers={customHtmlRenderers}
      singleLine
    />
  );
};

const styles = StyleSheet.create({
  paragraph: { marginBottom: 8 },
});
