import { extractTextLines } from './extractTextLines';

test.each([
  [
    '<p>Call <a href="tel:08081570110">0808&nbsp;157&nbsp;0110</a>.</p>\r\n<p>Now.</p>',
    ['Call 0808 157 0110.', 'Now.'],
  ],
  ['In danger?<br />I&#39;m <b>not</b> sure &amp;lt;', ['In danger?', "I'm not sure &lt;"]],
  ['<ul>\n  <li>Rest</li>\n  <li><p>Sleep</p></li>\n</ul>', ['• Rest', 'Sleep']],
  ['1 < 2 &constructor;<script>load()\n</script><!-- a note --><img alt="" src="/a.webp">', ['1 < 2 &constructor;']],
])('extracts the lines of text from HTML: %s', (html, lines) => {
  expect(extractTextLines(html)).toEqual(lines);
});
