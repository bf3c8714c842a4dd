import { keepNamesWhole } from './keepNamesWhole';

test.each([
  ['こんにちは、さくらさん', 'こんにちは、さ+く+ら+さ+ん'],
  ['次は健太さんと', '次は健+太+さ+んと'],
  ['Anne Mayaさん、もう一度', 'Anne Maya+さ+ん、もう一度'],
])('a line of “%s” breaks nowhere at the joiners of “%s”', (text, joined) => {
  expect(keepNamesWhole(text)).toEqual({ accessibilityLabel: text, children: joined.replaceAll('+', '\u2060') });
});
