import { normalizeLinkSpaces, normalizeNewLines } from './normalizeText';

test.each([
  ['one\r\n\ttwo', '<p>one</p><br/><p>two</p><br/>'],
  ['one\n\n <br /> \n<br/>\n \ntwo', '<p>one</p><br/><p> </p><br/><p>two</p><br/>'],
  ['<ul><li>one</li></ul>', '<ul><li>one</li></ul>'],
  ['<ul>\n<li>one</li>\n</ul>', '<ul><p><li>one</li></p><br/></ul>'],
  ['<p>one</p>', '<p>one</p><br/>'],
  ['<P>one', '<p><P>one</p><br/>'],
  ['<p class="a">one</p>', '<p><p class="a">one</p><br/>'],
  ['', ''],
])('wraps each line of an HTML text in a paragraph: %j', (html, expected) => {
  expect(normalizeNewLines(html)).toBe(expected);
  expect(normalizeNewLines(html, true)).toBe(expected.replaceAll('<br/>', ''));
});

test('moves the spaces before and after a bold link outside the bold tags', () => {
  for (const space of [' ', '&nbsp;']) {
    expect(normalizeLinkSpaces(`Ask<STRONG>${space}<a href="/help">us</a>${space}</STRONG>now`)).toBe(
      'Ask&nbsp;<strong><a href="/help">us</a></strong>&nbsp;now',
    );
  }
});
