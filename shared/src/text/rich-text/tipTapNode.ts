export type TipTapMark = { type: string; attrs?: Record<string, unknown> };

/** A node of a rich-text document. Stored trees are loosely shaped: read children through `childrenOf`. */
export type TipTapNode = {
  type: string;
  attrs?: Record<string, unknown>;
  content?: TipTapNode[];
  text?: string;
  marks?: TipTapMark[];
};

export const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const childrenOf = (node: TipTapNode): TipTapNode[] =>
  Array.isArray(node.content) ? node.content.filter(isObject) : [];

export const textOf = (node: TipTapNode): string =>
  node.type === 'text' && typeof node.text === 'string' ? node.text : '';
