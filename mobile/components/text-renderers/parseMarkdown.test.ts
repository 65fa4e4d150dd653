import { tipTapContentToPlainText } from '@corvanta/shared/src/text/rich-text/tipTapContentToPlainText';
import type { TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { expect, test } from 'vitest';
import { parseMarkdown } from './parseMarkdown';

/** "paragraph(a bold(b))": enough of the tree to read at a glance. */
const sketch = ({ type, text, marks = [], attrs, content = [] }: TipTapNode): string => {
  if (type === 'text') return marks.reduce((inner, mark) => `${mark.type}(${inner})`, text ?? '');
  const detail = attrs ? Object.values(attrs).join() : '';
  return `${type}${detail}(${content.map(sketch).join('|')})`;
};

const blocksOf = (markdown: string) => (parseMarkdown(markdown).content ?? []).map(sketch);

test.each([
  ['Eat **more *green* food** today', ['paragraph(Eat |bold(more )|italic(bold(green))|bold( food)| today)']],
  ['Two lines\nof one thought', ['paragraph(Two lines|hardBreak()|of one thought)']],
  ['Run `snake_case_name` or snake_case_name', ['paragraph(Run |code(snake_case_name)| or snake_case_name)']],
  ['3 * 4 * 5 is 60, **not closed', ['paragraph(3 * 4 * 5 is 60, **not closed)']],
  ['## Plan\nRest.', ['heading2(Plan)', 'paragraph(Rest.)']],
  [
    'Steps:\n3. Warm up\n   - row\n   - skip\n4. Lift',
    [
      'paragraph(Steps:)',
      'orderedList3(listItem(paragraph(Warm up)|bulletList(listItem(paragraph(row))|listItem(paragraph(skip))))|listItem(paragraph(Lift)))',
    ],
  ],
  ['```js\na  **b**\n\nc', ['codeBlock(a  **b**\n\nc)']],
  ['> Slow\n> is smooth\n\n---', ['blockquote(paragraph(Slow|hardBreak()|is smooth))', 'horizontalRule()']],
  ['Sets | Reps\nare words', ['paragraph(Sets | Reps|hardBreak()|are words)']],
])('reads %j', (markdown, blocks) => {
  expect(blocksOf(markdown)).toEqual(blocks);
});

test('reads a table with its head', () => {
  const [table] = parseMarkdown('| Day | Sets |\n|:--|--:|\n| Mon | **12** |\n\nDone').content ?? [];
  const rows = (table?.content ?? []).map((row) =>
    (row.content ?? []).map(
      (cell) => `${cell.type} ${tipTapContentToPlainText({ type: 'doc', content: cell.content })}`,
    ),
  );
  expect(rows).toEqual([
    ['tableHeader Day', 'tableHeader Sets'],
    ['tableCell Mon', 'tableCell 12'],
  ]);
});

test('finds links, with the full stop left outside', () => {
  const links = (
    parseMarkdown('See [the plan](https://a.example/p?q=1) or https://b.example/x.').content ?? []
  )
    .flatMap(({ content = [] }) => content)
    .flatMap(({ marks = [] }) => marks.map(({ attrs }) => attrs?.href));
  expect(links).toEqual(['https://a.example/p?q=1', 'https://b.example/x']);
});
