import RenderHTML from '@native-html/render';
import { memo, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';

import { useTheme } from '../theme';
import { FontFamilies, FontSizes } from '../tokens';
import { customModels, domVisitors } from './elements';
import { createLibraryRenderers, PassedProps } from './libraryRenderers';
import { normalizeLinkSpaces, normalizeNewLines } from './normalizeText';
import type { HTMLFragmentProps } from './types';

const openLink = (_: GestureResponderEvent, url: string) => void openUrl(url).catch(logException);

const defaultStyles = {
  // The headings of @native-html/render would be up to twice as high as their text.
  h1: { fontSize: '1.25em' },
  h2: { fontSize: '1.125em' },
  h3: { fontSize: '1em' },
  h4: { fontSize: '1em' },
  h5: { fontSize: '1em' },
  h6: { fontSize: '1em' },
  blockquote: { fontStyle: 'italic' },
} as const;

/** Gives the same object until its content changes. For a new one @native-html/render reads the whole text anew. */
const useSteady = <Value,>(value: Value) => {
  const [steady, setSteady] = useState(value);
  if (JSON.stringify(steady) !== JSON.stringify(value)) setSteady(value);
  return steady;
};

const RenderedHTML = ({
  html,
  renderers,
  ignoredTags = [],
  tagsStyles,
  fontStyle,
  onLinkPress = openLink,
  renderersProps = {},
  singleLine,
}: HTMLFragmentProps) => {
  const { colors } = useTheme();
  const { allowFontScaling = true } = renderersProps;
  const linkStyle = tagsStyles?.a ?? { color: colors.text.link, fontWeight: 'bold' };
  // Without one, paragraphs have their own.
  const emSize = fontStyle?.fontSize ?? FontSizes.fontSize24;

  const settings = useSteady({
    baseStyle: {
      color: colors.text.secondary,
      fontFamily: FontFamilies.Inter,
      // Paragraphs and list items have their own, which the default of @native-html/render would override.
      fontSize: undefined,
      ...fontStyle,
    },
    defaultTextProps: { allowFontScaling },
    emSize,
    ignoredDomTags: ['iframe', 'script', 'style', ...ignoredTags],
    systemFonts: [FontFamilies.Inter],
    tagsStyles: { ...defaultStyles, ...tagsStyles, a: { textDecorationColor: linkStyle.color, ...linkStyle } },
  });

  const libraryRenderers = createLibraryRenderers(renderers);

  const source = { html: normalizeLinkSpaces(normalizeNewLines(html, singleLine)) };

  const linkProps = {
    // The address as it was written: @native-html/render may add a slash.
    a: { onPress: (event: GestureResponderEvent, _: string, { href = '' }) => onLinkPress(event, href) },
  };

  return (
    <PassedProps.Provider value={renderersProps}>
      <RenderHTML
        {...settings}
        // Only the pictures of @native-html/render need it, which `TextPicture` replaces.
        contentWidth={0}
        customHTMLElementModels={customModels}
        domVisitors={domVisitors}
        enableExperimentalBRCollapsing
        renderers={libraryRenderers}
        renderersProps={linkProps}
        source={source}
      />
    </PassedProps.Provider>
  );
};

export default memo(RenderedHTML);
