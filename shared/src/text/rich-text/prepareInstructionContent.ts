import { markLeadingLabel } from './markLeadingLabel.ts';
import { inlineLines, isBlankLine, splitHardBreakLists } from './splitHardBreakLists.ts';
import { childrenOf, type TipTapNode } from './tipTapNode.ts';
import { findTypedLists, readListItem } from './findTypedLists.ts';

/**
 * Readies instructions for display: lists typed by hand become real ones, leading labels get their mark.
 * Changes the document itself: copy one that others hold too.
 */
export function prepareInstructionContent<Content extends TipTapNode | null | undefined>(
  document: Content,
): Content {
  if (!document || !Array.isArray(document.content)) return document;
  document.content = groupListParagraphs(childrenOf(document));
  splitHardBreakLists(document);
  markLabels(document);
  return document;
}

function groupListParagraphs(blocks: readonly TipTapNode[]): TipTapNode[] {
  for (const block of blocks) {
    if (block.type === 'blockquote') block.content = groupListParagraphs(childrenOf(block));
  }
  return findTypedLists(blocks, readListParagraph, isBlankParagraph).flatMap((run) =>
    'list' in run ? run.list : run.plain,
  );
}

/** Dashes before several lines are left for the splitting at line breaks. */
function readListParagraph(block: TipTapNode) {
  return block.type === 'paragraph'
    ? readListItem(childrenOf(block), { bullets: inlineLines(block).length === 1 })
    : null;
}

const isBlankParagraph = (block: TipTapNode) =>
  block.type === 'paragraph' && inlineLines(block).every(isBlankLine);

function markLabels(node: TipTapNode): void {
  for (const child of childrenOf(node)) {
    if (child.type === 'paragraph') markLeadingLabel(child);
    else markLabels(child);
  }
}
