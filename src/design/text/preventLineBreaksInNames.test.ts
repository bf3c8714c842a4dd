import { preventLineBreaksInNames } from './preventLineBreaksInNames';

test.each([
  ['こんにちは、さくらさん', 'こんにちは、さ+く+ら+さ+ん'],
  ['次は健太さんと', '次は健+太+さ+んと'],
  ['Anne Mayaさん、もう一度', 'Anne Maya+さ+ん、もう一度'],
])('prevents line breaks within a Japanese name: %s', (text, joined) => {
  expect(preventLineBreaksInNames(text)).toEqual({
    accessibilityLabel: text,
    children: joined.replaceAll('+', '\u2060'),
  });
});
