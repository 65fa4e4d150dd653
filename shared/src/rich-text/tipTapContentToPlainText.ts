import { normalizeToTipTapNode } from './normalizeToTipTapNode.ts';
import { childrenOf, textOf, type TipTapNode } from './tipTapNode.ts';

const ENDS_WITH_NEWLINE = new Set(['paragraph', 'heading', 'blockquote', 'listItem']);
const LONE_HIGH_SURROGATE = /[\uD800-\uDBFF]$/;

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

/** The text on one line, cut after a word where one ends late enough. */
export function tipTapContentToExcerpt(content: unknown, maxLength = 160): string {
  const text = tipTapContentToPlainText(content).replace(/\s+/g, ' ');
  if (text.length <= maxLength) return text;
  const cut = text.slice(0, maxLength).replace(LONE_HIGH_SURROGATE, '').trimEnd();
  const lastSpace = cut.lastIndexOf(' ');
  const endsLateEnough = lastSpace >= Math.floor(maxLength * 0.6);
  return `${endsLateEnough ? cut.slice(0, lastSpace).trimEnd() : cut}...`;
}
