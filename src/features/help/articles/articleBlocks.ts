export type ArticleBlock =
  { kind: 'heading'; text: string } | { kind: 'list'; items: string[] } | { kind: 'paragraph'; text: string };

const HEADING = '## ';
const ITEM = '- ';

const toBlock = (text: string): ArticleBlock => {
  if (text.startsWith(HEADING)) return { kind: 'heading', text: text.slice(HEADING.length) };
  const lines = text.split('\n').map((line) => line.trim());
  if (!lines.every((line) => line.startsWith(ITEM))) return { kind: 'paragraph', text };
  return { kind: 'list', items: lines.map((line) => line.slice(ITEM.length)) };
};

/** Takes an article apart at its blank lines. Nothing but headings and lists is markup. */
export const articleBlocks = (body: string) =>
  body
    .split(/\n\s*\n/)
    .map((block) => block.trim())
    .filter(Boolean)
    .map(toBlock);
