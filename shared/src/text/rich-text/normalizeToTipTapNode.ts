import { isObject, type TipTapNode } from './tipTapNode.ts';

/** Reads stored content of any shape (a document, loose nodes, their JSON or plain text) as a document. */
export function normalizeToTipTapNode(value: unknown): TipTapNode | null {
  if (!value) return null;
  if (typeof value === 'string') {
    const tree = parseTree(value);
    return tree ? normalizeToTipTapNode(tree) : textDocument(value);
  }
  if (Array.isArray(value)) return { type: 'doc', content: value };
  if (!isObject(value)) return null;
  if (isDocument(value)) return value;
  if ('content' in value && Array.isArray(value.content))
    return { type: 'doc', content: [value as TipTapNode] };
  if ('text' in value && typeof value.text === 'string') return textDocument(value.text);
  return null;
}

const isDocument = (value: object): value is TipTapNode => 'type' in value && value.type === 'doc';

const textDocument = (text: string): TipTapNode => ({
  type: 'doc',
  content: [{ type: 'paragraph', content: [{ type: 'text', text }] }],
});

/** Only objects and lists of objects are document trees, because a person's note may read "5", "true" or "[3]". */
function parseTree(text: string): object | null {
  try {
    const value: unknown = JSON.parse(text);
    if (Array.isArray(value)) return value.every(isObject) ? value : null;
    return isObject(value) ? value : null;
  } catch {
    return null;
  }
}
