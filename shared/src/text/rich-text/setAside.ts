import { childrenOf, type TipTapNode, textOf } from './tipTapNode.ts';

/** What editors can hold. */
const NODES = new Set([
  'paragraph',
  'text',
  'heading',
  'bulletList',
  'orderedList',
  'listItem',
  'blockquote',
  'codeBlock',
  'horizontalRule',
  'hardBreak',
  'image',
]);
const MARKS = new Set(['bold', 'italic', 'strike', 'code', 'underline', 'link']);

const canHold = (node: TipTapNode, unknown: readonly string[]): boolean =>
  NODES.has(node.type) &&
  !unknown.includes(node.type) &&
  (node.marks ?? []).every(({ type }) => MARKS.has(type)) &&
  childrenOf(node).every((child) => canHold(child, unknown));

export interface SetAside {
  /** The blocks that the editor can't hold, by the line that stands in for each. */
  blocks: ReadonlyMap<string, TipTapNode>;
  /** What is known of pictures beyond their address. */
  images: ReadonlyMap<string, Record<string, unknown>>;
}

/**
 * A document as the editor takes it, and what has to be put back afterwards. `unknown` names what this one lacks beside
 * the others.
 */
export function setAsideForEditor(
  document: TipTapNode,
  unknown: readonly string[] = [],
): { editable: TipTapNode; aside: SetAside } {
  const blocks = new Map<string, TipTapNode>();
  const images = new Map<string, Record<string, unknown>>();
  const noteImages = (node: TipTapNode) => {
    if (node.type === 'image' && typeof node.attrs?.src === 'string') images.set(node.attrs.src, node.attrs);
    childrenOf(node).forEach(noteImages);
  };
  noteImages(document);
  const written = plainText(document);
  let number = 0;
  const content = childrenOf(document).map((block): TipTapNode => {
    if (canHold(block, unknown)) return block;
    let line: string;
    do {
      number += 1;
      line = `[${block.type} ${number}]`;
    } while (written.includes(line)); // a line that stands in for something else already
    blocks.set(line, block);
    return { type: 'paragraph', content: [{ type: 'text', text: line }] };
  });
  return { editable: { ...document, content }, aside: { blocks, images } };
}

const plainText = (node: TipTapNode): string => textOf(node) + childrenOf(node).map(plainText).join('');

/** The edited document with everything that was set aside. A line that was deleted takes its block along. */
export function restoreDocumentForWeb(edited: TipTapNode, { blocks, images }: SetAside): TipTapNode {
  const restore = (node: TipTapNode): TipTapNode => {
    const block = node.type === 'paragraph' ? blocks.get(plainText(node).trim()) : undefined;
    if (block) return block;
    const known = node.type === 'image' ? images.get(String(node.attrs?.src)) : undefined;
    const attrs = known && { ...known, ...withoutNothing(node.attrs) };
    return {
      ...node,
      ...(attrs && { attrs }),
      ...(node.content && { content: childrenOf(node).map(restore) }),
    };
  };
  return restore(edited);
}

/** An editor writes null for what it doesn't know. */
const withoutNothing = (attrs: Record<string, unknown> = {}) =>
  Object.fromEntries(Object.entries(attrs).filter(([, value]) => value !== null && value !== undefined));

/** Whether somebody has written anything. */
export const hasAuthoredContent = (node: TipTapNode): boolean =>
  textOf(node).trim() !== '' ||
  (!NODES.has(node.type) && node.type !== 'doc') ||
  node.type === 'image' ||
  childrenOf(node).some(hasAuthoredContent);
