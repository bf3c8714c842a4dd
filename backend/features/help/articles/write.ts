export interface HelpArticle {
  __typename: 'ContentItem';
  id: string;
  parentId: string;
  title: string;
  summary: string | null;
  /** In HTML. */
  body: string;
  /** Lies with those of the shorts. */
  picture: string | null;
}

/** A paragraph, or the points of a list. */
type Block = string | string[];

interface ToldArticle {
  slug: string;
  title: string;
  summary?: string;
  /** A text is HTML already. */
  body: Block[] | string;
  picture?: string;
}

const toHtml = (block: Block) =>
  typeof block === 'string' ? `<p>${block}</p>` : `<ul>${block.map((point) => `<li>${point}</li>`).join('')}</ul>`;

export const write = (parentId: string, told: ToldArticle[]) =>
  told.map(({ slug, title, summary = null, body, picture = null }): HelpArticle => ({
    __typename: 'ContentItem',
    id: `article-${slug}`,
    parentId,
    title,
    summary,
    body: typeof body === 'string' ? body : body.map(toHtml).join(''),
    picture,
  }));
