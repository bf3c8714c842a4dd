import { StyleSheet, View } from 'react-native';

import HTMLFragment, { type HTMLFragmentRendererMap } from '@/design/HTMLFragment';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

const sizes = [FontSizes.fontSize14];

const ListItem = ({ children }: React.PropsWithChildren) => {
  const { primary } = useTheme().colors.text;

  return (
    <View style={styles.item}>
      <BodyText color={primary} sizes={sizes} style={styles.bullet}>
        •
      </BodyText>
      <BodyText color={primary} sizes={sizes} style={styles.text}>
        {children}
      </BodyText>
    </View>
  );
};

const customHtmlRenderers: HTMLFragmentRendererMap = {
  p: (_, children, { color, fontWeight, textAlign }, { key }) => (
    <BodyText key={key} sizes={sizes} style={{ color, fontWeight, textAlign }}>
      {children}
    </BodyText>
  ),
  li: (_, children, _styles, { key }) => <ListItem key={key}>{children}</ListItem>,
};

export const ServiceDescription = ({ description }: { description: string }) => {
  const { primary } = useTheme().colors.text;

  return <HTMLFragment fontStyle={{ color: primary }} html={description} renderers={customHtmlRenderers} singleLine />;
};

const styles = StyleSheet.create({
  item: { flexDirection: 'row', marginBottom: 8 },
  bullet: { paddingHorizontal: 10 },
  text: { flexShrink: 1 },
});
