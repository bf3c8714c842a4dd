import { BodyText, FeatureText, HeadingText, MonoText, NationalText } from '@/design/text';
import { TextLink } from '@/design/TextLink';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const scripts = [
  'Latin: żółć, ő, ğ, đ, Tiếng Việt',
  'Ελληνικά',
  'Кирилиця, Български',
  'العربية: كيف حالك اليوم؟',
  'עברית: מה שלומך היום?',
  'हिन्दी, मराठी',
  'বাংলা',
  'தமிழ், తెలుగు',
  'ไทย',
  '日本語、简体中文、繁體中文',
  '한국어',
];

export default function TextsGallery() {
  return (
    <GalleryPage>
      <GalleryExample title="Styles">
        <NationalText sizes={[64]}>Breathe</NationalText>
        <FeatureText>A calm start to the day</FeatureText>
        <HeadingText>A heading of a screen</HeadingText>
        <BodyText>The text that carries most of the app, long enough to take a second line on a phone.</BodyText>
        <MonoText>A small label</MonoText>
      </GalleryExample>
      <GalleryExample title="Weight, slant and alignment">
        <BodyText weight="700">Bold</BodyText>
        <BodyText italic>Slanted</BodyText>
        <BodyText align="right">At the end</BodyText>
      </GalleryExample>
      <GalleryExample title="A link">
        <BodyText>
          Nothing came? Look into your spam, or <TextLink onPress={() => undefined}>have it sent again</TextLink> after
          a while.
        </BodyText>
      </GalleryExample>
      <GalleryExample title="Scripts">
        {scripts.map((line) => (
          <BodyText key={line}>{line}</BodyText>
        ))}
      </GalleryExample>
    </GalleryPage>
  );
}
