import type { TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';

/**
 * A plain text as a document: lines that begin with "# " are headings, with "- " items of a list, and with "= " the
 * recipes of that name.
 */
export const toDocument = (text: string): TipTapNode => ({
  type: 'doc',
  content: text.split('\n\n').flatMap((block) => {
    const lines = block.split('\n');
    const heading = lines[0]?.startsWith('# ') ? lines.shift()?.slice(2) : undefined;
    const items = lines.filter((line) => line.startsWith('- ')).map((line) => line.slice(2));
    const recipes = lines.filter((line) => line.startsWith('= ')).map((line) => line.slice(2));
    const rest = lines.filter((line) => !/^[-=] /.test(line)).join(' ');
    return [
      ...(heading ? [{ type: 'heading', attrs: { level: 2 }, content: [toText(heading)] }] : []),
      ...(rest ? [toParagraph(rest)] : []),
      ...(items.length > 0 ? [toList(items)] : []),
      ...recipes.map((slug) => ({ type: 'recipeEmbed', attrs: { slug } })),
    ];
  }),
});

const toText = (text: string): TipTapNode => ({ type: 'text', text });
const toParagraph = (text: string): TipTapNode => ({ type: 'paragraph', content: [toText(text)] });
const toList = (items: readonly string[]): TipTapNode => ({
  type: 'bulletList',
  content: items.map((item) => ({ type: 'listItem', content: [toParagraph(item)] })),
});
