import { childrenOf, textOf, type TipTapNode } from './tipTapNode.ts';
import { findTypedLists, readListItem } from './findTypedLists.ts';

/** Makes real lists of the lines of a paragraph that were typed as list items. Changes the document itself. */
export function splitHardBreakLists(document: TipTapNode): TipTapNode {
  if (!Array.isArray(document.content)) return document;
  document.content = childrenOf(document).flatMap((node) =>
    node.type === 'paragraph' ? splitParagraph(node) : splitHardBreakLists(node),
  );
  return document;
}

function splitParagraph(paragraph: TipTapNode): TipTapNode[] {
  const lines = inlineLines(paragraph);
  if (lines.length === 1) return [paragraph];
  const runs = findTypedLists(lines, readListItem, isBlankLine);
  if (!runs.some((run) => 'list' in run)) return [paragraph];
  return runs.flatMap((run) => {
    if ('list' in run) return run.list;
    const written = run.plain.filter((line) => !isBlankLine(line));
    return written.length > 0 ? { ...paragraph, content: joinLines(written) } : [];
  });
}

export function inlineLines(paragraph: TipTapNode): TipTapNode[][] {
  const lines: TipTapNode[][] = [[]];
  for (const node of childrenOf(paragraph)) {
    if (node.type === 'hardBreak') lines.push([]);
    else lines.at(-1)?.push(node);
  }
  return lines;
}

const joinLines = (lines: readonly TipTapNode[][]): TipTapNode[] =>
  lines.flatMap((line, index) => (index === 0 ? line : [{ type: 'hardBreak' }, ...line]));

export const isBlankLine = (line: readonly TipTapNode[]) =>
  line.every((node) => node.type === 'text' && textOf(node).trim() === '');
