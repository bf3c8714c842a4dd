import RenderHTML from '@native-html/render';
import { memo, useMemo, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { logException } from '@/app/logging';
import { ErrorBoundary, ErrorViewContext } from '@/app/navigation/ErrorBoundary';
import { openUrl } from '@/app/navigation/openUrl';

import { useWindow } from '../responsive';
import { useTheme } from '../theme';
import { FontFamilies, FontSizes } from '../tokens';
import { customModels, domVisitors } from './elements';
import { createLibraryRenderers, PassedProps } from './libraryRenderers';
import { normalizeLinkSpaces, normalizeNewLines } from './normalizeText';
import type { HTMLFragmentProps } from './types';

const openLink = (_: GestureResponderEvent, url: string) => void openUrl(url).catch(logException);

/** Gives the same object until its content changes. The library reads the whole text anew for every new one. */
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
  const { width } = useWindow();
  const { allowFontScaling = true } = renderersProps;
  const linkStyle = tagsStyles?.a ?? { color: colors.text.link, fontWeight: 'bold' };

  const settings = useSteady({
    baseStyle: {
      color: colors.text.secondary,
      fontFamily: FontFamilies.Inter,
      // Paragraphs and list items have their own, which the library's default would override.
      fontSize: undefined,
      ...fontStyle,
    },
    defaultTextProps: { allowFontScaling },
    emSize: fontStyle?.fontSize ?? FontSizes.fontSize16,
    ignoredDomTags: ['iframe', 'script', 'style', ...ignoredTags],
    systemFonts: [FontFamilies.Inter],
    tagsStyles: { ...tagsStyles, a: { textDecorationColor: linkStyle.color, ...linkStyle } },
  });

  const libraryRenderers = useMemo(() => createLibraryRenderers(renderers), [renderers]);

  const source = useMemo(
    () => ({ html: normalizeLinkSpaces(normalizeNewLines(html, singleLine)) }),
    [html, singleLine],
  );

  const linkProps = useMemo(
    () => ({
      // The address as it was written: the library's own form of it can have a slash more.
      a: { onPress: (event: GestureResponderEvent, _: string, { href = '' }) => onLinkPress(event, href) },
    }),
    [onLinkPress],
  );

  return (
    <PassedProps.Provider value={renderersProps}>
      <RenderHTML
        {...settings}
        contentWidth={width}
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

const Nothing = () => null;

/** What can't be drawn is left out, instead of taking its screen along. The next text gets a chance of its own. */
const GuardedHTML = (props: HTMLFragmentProps) => (
  <ErrorViewContext value={Nothing}>
    <ErrorBoundary key={props.html}>
      <RenderedHTML {...props} />
    </ErrorBoundary>
  </ErrorViewContext>
);

export default memo(GuardedHTML);
