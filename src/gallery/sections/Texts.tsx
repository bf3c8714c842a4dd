import { BodyText, FeatureText, HeadingText, MonoText, NationalText } from '@/design/text';
import { TextLink } from '@/design/TextLink';

import { Specimen, Specimens } from '../Specimens';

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

export default function Texts() {
  return (
    <Specimens>
      <Specimen title="Styles">
        <NationalText sizes={[64]}>Breathe</NationalText>
        <FeatureText>A calm start to the day</FeatureText>
        <HeadingText>A heading of a screen</HeadingText>
        <BodyText>The text that carries most of the app, long enough to take a second line on a phone.</BodyText>
        <MonoText>A small label</MonoText>
      </Specimen>
      <Specimen title="Weight, slant and alignment">
        <BodyText weight="700">Bold</BodyText>
        <BodyText italic>Slanted</BodyText>
        <BodyText align="right">At the end</BodyText>
      </Specimen>
      <Specimen title="A link">
        <BodyText>
          Nothing came? Look into your spam, or <TextLink onPress={() => undefined}>have it sent again</TextLink> after
          a while.
        </BodyText>
      </Specimen>
      <Specimen title="Scripts">
        {scripts.map((line) => (
          <BodyText key={line}>{line}</BodyText>
        ))}
      </Specimen>
    </Specimens>
  );
}
