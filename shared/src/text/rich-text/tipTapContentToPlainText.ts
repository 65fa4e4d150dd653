import { normalizeToTipTapNode } from './normalizeToTipTapNode.ts';
import { childrenOf, textOf, type TipTapNode } from './tipTapNode.ts';

const ENDS_WITH_NEWLINE = new Set(['paragraph', 'heading', 'blockquote', 'listItem']);
export function tipTapContentToPlainText(content: unknown): string {
  const document = normalizeToTipTapNode(content);
  if (!document) return '';
  return plainText(document)
    .replace(/[ \t]+\n/g, '\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
}

function plainText(node: TipTapNode): string {
  if (node.type === 'hardBreak') return '\n';
  const text = textOf(node) || childrenOf(node).map(plainText).join('');
  return ENDS_WITH_NEWLINE.has(node.type) ? `${text}\n` : text;
}
