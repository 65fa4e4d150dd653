import type { TipTapMark, TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';

const HEADING = /^(#{1,6})\s+(.+)$/;
const FENCE = /^```/;
const RULE = /^(-{3,}|\*{3,}|_{3,})\s*$/;
const QUOTE = /^>\s?/;
const LIST_ITEM = /^(?:[-*+]|(\d{1,9})[.)])\s+/;

/** Reads markdown as a document that the rich-text view draws. Line breaks stay, as people expect of messages. */
export const parseMarkdown = (markdown: string): TipTapNode => ({
  type: 'doc',
  content: parseBlocks(markdown.replace(/\r\n?/g, '\n').split('\n')),
});

function parseBlocks(lines: readonly string[]): TipTapNode[] {
  const blocks: TipTapNode[] = [];
  let at = 0;
  /** Takes lines while they belong to the block. */
  const takeWhile = (belongs: (line: string) => boolean): string[] => {
    const start = at;
    while (at < lines.length && belongs(lines[at] ?? '')) at += 1;
    return lines.slice(start, at);
  };

  while (at < lines.length) {
    const line = lines[at] ?? '';
    const heading = HEADING.exec(line);
    if (line.trim() === '') {
      at += 1;
    } else if (FENCE.test(line)) {
      at += 1;
      const code = takeWhile((next) => !FENCE.test(next)).join('\n');
      at += 1;
      blocks.push({ type: 'codeBlock', content: [{ type: 'text', text: code }] });
    } else if (heading) {
      at += 1;
      const [, hashes = '', text = ''] = heading;
      blocks.push({ type: 'heading', attrs: { level: hashes.length }, content: parseInline(text) });
    } else if (RULE.test(line)) {
      at += 1;
      blocks.push({ type: 'horizontalRule' });
    } else if (QUOTE.test(line)) {
      const quoted = takeWhile((next) => QUOTE.test(next)).map((next) => next.replace(QUOTE, ''));
      blocks.push({ type: 'blockquote', content: parseBlocks(quoted) });
    } else if (startsTable(lines, at)) {
      blocks.push(parseTable(takeWhile((next) => next.includes('|'))));
    } else if (LIST_ITEM.test(line)) {
      const isNumbered = LIST_ITEM.exec(line)?.[1] !== undefined;
      const belongs = (next: string) =>
        /^\s/.test(next) ||
        (LIST_ITEM.test(next) && (LIST_ITEM.exec(next)?.[1] !== undefined) === isNumbered);
      blocks.push(parseList(takeWhile(belongs)));
    } else {
      const first = lines[at++] ?? '';
      const rest = takeWhile((next) => !startsBlock(next) && !startsTable(lines, at));
      blocks.push({ type: 'paragraph', content: parseInline([first, ...rest].join('\n')) });
    }
  }
  return blocks;
}

const startsBlock = (line: string) =>
  line.trim() === '' || [HEADING, FENCE, RULE, QUOTE, LIST_ITEM].some((start) => start.test(line));

const startsTable = (lines: readonly string[], at: number) =>
  (lines[at]?.includes('|') ?? false) && isTableRule(lines[at + 1] ?? '');

/** The line below a table's head: "| --- | :-: |". */
function isTableRule(line: string): boolean {
  const cells = toCells(line);
  return cells.length > 1 && cells.every((cell) => /^:?-+:?$/.test(cell));
}

const toCells = (line: string) =>
  line
    .trim()
    .replace(/^\||\|$/g, '')
    .split('|')
    .map((cell) => cell.trim());

/** What is indented below an item belongs to it, further lists too. */
function parseList(lines: readonly string[]): TipTapNode {
  const items: string[][] = [];
  for (const line of lines) {
    if (LIST_ITEM.test(line)) items.push([line.replace(LIST_ITEM, '')]);
    else items.at(-1)?.push(line.replace(/^\s{1,4}/, ''));
  }
  const start = LIST_ITEM.exec(lines[0] ?? '')?.[1];
  return {
    type: start === undefined ? 'bulletList' : 'orderedList',
    ...(start !== undefined && { attrs: { start: Number(start) } }),
    content: items.map((item) => ({ type: 'listItem', content: parseBlocks(item) })),
  };
}

function parseTable([head = '', _rule, ...rows]: readonly string[]): TipTapNode {
  const toRow = (line: string, type: string): TipTapNode => ({
    type: 'tableRow',
    content: toCells(line).map((cell) => ({
      type,
      content: [{ type: 'paragraph', content: parseInline(cell) }],
    })),
  });
  return {
    type: 'table',
    content: [toRow(head, 'tableHeader'), ...rows.map((row) => toRow(row, 'tableCell'))],
  };
}

const INLINE =
  /`(?<code>[^`]+)`|\*\*(?<bold>[^]+?)\*\*|(?<!\w)__(?<heavy>[^]+?)__(?!\w)|\*(?=\S)(?<italic>[^*]+?)\*|(?<!\w)_(?<slanted>[^_]+?)_(?!\w)|\[(?<label>[^\]]+)\]\((?<href>[^)\s]+)\)|(?<address>https?:\/\/[^\s<>()]*[^\s<>().,;:!?'"])|(?<lineBreak>\n)/g;

function parseInline(text: string, marks: readonly TipTapMark[] = []): TipTapNode[] {
  const nodes: TipTapNode[] = [];
  const addText = (plain: string, own: readonly TipTapMark[] = []) => {
    if (plain) nodes.push({ type: 'text', text: plain, marks: [...marks, ...own] });
  };
  let end = 0;
  for (const match of text.matchAll(INLINE)) {
    addText(text.slice(end, match.index));
    end = match.index + match[0].length;
    const { code, bold, heavy, italic, slanted, label, href, address, lineBreak } = match.groups ?? {};
    const strong = bold ?? heavy;
    const emphasised = italic ?? slanted;
    if (code) addText(code, [{ type: 'code' }]);
    else if (strong) nodes.push(...parseInline(strong, [...marks, { type: 'bold' }]));
    else if (emphasised) nodes.push(...parseInline(emphasised, [...marks, { type: 'italic' }]));
    else if (label) nodes.push(...parseInline(label, [...marks, { type: 'link', attrs: { href } }]));
    else if (address) addText(address, [{ type: 'link', attrs: { href: address } }]);
    else if (lineBreak) nodes.push({ type: 'hardBreak' });
  }
  addText(text.slice(end));
  return nodes;
}
