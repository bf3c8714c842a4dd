import { View } from 'react-native';

import HTMLFragment, { type HTMLFragmentRendererMap } from '@/design/HTMLFragment';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const article = `<p>It can help to <strong>write down</strong> what keeps you awake.<br/>One line is enough.</p>
Or talk to somebody:<strong> <a href="https://example.com/talk">find a time</a> </strong>this week.
<ul><li>No screens <em>after ten</em></li><li>A cool, dark room. The window may stay open for the whole night, also in winter.<ul><li>Or a fan</li><li>Or a thin blanket</li></ul></li></ul>
<ol>
<li>Breathe in</li>
<li>Breathe out</li>
</ol>
<h2>If it is urgent</h2>
Call <a href="tel:999">999</a>.
<iframe src="https://example.com">A film</iframe>`;

const arabic = `<p>قد يساعدك أن <strong>تكتب</strong> ما يبقيك مستيقظًا.</p>
<ul><li>لا شاشات بعد العاشرة</li><li>غرفة باردة ومظلمة</li></ul>
<a href="/explore">اقرأ المزيد</a>`;

const hebrew = `<p>כדאי <strong>לכתוב</strong> מה מטריד אותך.</p>
<ul><li>בלי מסכים אחרי 22:00</li></ul>
<a href="/explore">לקריאה נוספת</a>`;

const unknown = `<constructor>A name that nobody knows</constructor>, <font class="toString" id="valueOf">and an old one</font>.`;

const renderers: HTMLFragmentRendererMap = {
  p: (_, children, styles, { key }) => (
    <BodyText key={key} sizes={[14]} style={[styles, { marginBottom: 0 }]}>
      {children}
    </BodyText>
  ),
};

export default function HtmlGallery() {
  const { colors } = useTheme();

  return (
    <GalleryPage>
      <GalleryExample title="Article">
        <HTMLFragment fontStyle={{ fontSize: 15, lineHeight: 24 }} html={article} />
      </GalleryExample>
      <GalleryExample title="Without a size">
        <HTMLFragment html={article} />
      </GalleryExample>
      <GalleryExample title="Single line, a paragraph and a link of its own">
        <HTMLFragment
          fontStyle={{ color: colors.text.primary }}
          html={article}
          renderers={renderers}
          singleLine
          tagsStyles={{ a: { color: colors.text.error } }}
        />
      </GalleryExample>
      <GalleryExample title="Unknown names">
        <HTMLFragment html={unknown} />
      </GalleryExample>
      <GalleryExample title="Centred">
        <View>
          <HTMLFragment
            fontStyle={{ fontSize: 14, lineHeight: 24 }}
            html="We can’t find that. <a href='/help'>Ask us</a> and we look together."
            tagsStyles={{ p: { textAlign: 'center' } }}
          />
        </View>
      </GalleryExample>
      <GalleryExample title="Arabic">
        <HTMLFragment fontStyle={{ fontSize: 16, lineHeight: 24 }} html={arabic} />
      </GalleryExample>
      <GalleryExample title="Hebrew">
        <HTMLFragment fontStyle={{ fontSize: 16, lineHeight: 24 }} html={hebrew} />
      </GalleryExample>
    </GalleryPage>
  );
}
