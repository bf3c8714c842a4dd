const isListMarkup = (line: string) => /^<\/?ul|<\/?ul$/.test(line);

const toParagraph = (line: string) =>
  isListMarkup(line) ? line : `${line.startsWith('<p>') ? '' : '<p>'}${line}${line.endsWith('</p>') ? '' : '</p>'}`;

export const normalizeNewLines = <Text extends string | undefined>(html: Text, singleLine = false) => {
  if (!html) return html;
  const paragraphs = html
    .replace(/[\t\r]/g, '')
    .split('\n')
    .filter((line) => line !== '' && !/^<br ?\/>$/.test(line.trim()))
    .map(toParagraph)
    .join('');
  return singleLine ? paragraphs : paragraphs.replace(/<\/p>/gi, '</p><br/>');
};

export const normalizeLinkSpaces = <Text extends string | undefined>(html: Text) =>
  html
    ? html
        .replace(/<\/a>(&nbsp;| )<\/strong>/gi, '</a></strong>&nbsp;')
        .replace(/<strong>(&nbsp;| )<a/gi, '&nbsp;<strong><a')
    : html;
