import { textOf, type TipTapNode } from './tipTapNode.ts';

const NUMBER_MARKER = /^\s*(\d{1,3})[.)]\s+/;
const BULLET_MARKER = /^\s*[-–•*]\s+/;

type ListItem = { kind: 'orderedList' | 'bulletList'; number: number; inline: TipTapNode[] };

/** Either a list that was typed by hand, or ordinary paragraphs or lines. */
export type Run<Source> = { list: TipTapNode } | { plain: Source[] };

/** Reads text that begins with a typed marker, such as "2. " or "- ", as a list item. */
export function readListItem(inline: readonly TipTapNode[], { bullets = true } = {}): ListItem | null {
  const [first, ...rest] = inline;
  if (!first) return null;
  const text = textOf(first);
  const number = NUMBER_MARKER.exec(text);
  const bullet = bullets ? BULLET_MARKER.exec(text) : null;
  const marker = number ?? bullet;
  if (!marker) return null;
  const remaining = text.slice(marker[0].length);
  const itemInline = remaining ? [{ ...first, text: remaining }, ...rest] : rest;
  if (itemInline.length === 0) return null;
  return {
    kind: number ? 'orderedList' : 'bulletList',
    number: Number(number?.[1] ?? 1),
    inline: itemInline,
  };
}

/**
 * Finds typed lists among paragraphs or lines. Empty lines in a list are dropped, and a single numbered line is no
 * list. A run of ordinary text ends wherever a list may begin.
 */
export function findTypedLists<Source>(
  sources: readonly Source[],
  readItem: (source: Source) => ListItem | null,
  isBlank: (source: Source) => boolean,
): Run<Source>[] {
  const runs: Run<Source>[] = [];
  let plain: Source[] = [];
  let items: ListItem[] = [];
  let typed: Source[] = [];

  const endPlain = () => {
    if (plain.length > 0) runs.push({ plain });
    plain = [];
  };
  const endList = () => {
    const list = toListNode(items);
    if (list) runs.push({ list });
    else plain.push(...typed);
    items = [];
    typed = [];
  };

  for (const source of sources) {
    const item = readItem(source);
    if (item) {
      if (items[0]?.kind !== item.kind) {
        endList();
        endPlain();
      }
      items.push(item);
      typed.push(source);
    } else if (items.length === 0 || !isBlank(source)) {
      endList();
      plain.push(source);
    }
  }
  endList();
  endPlain();
  return runs;
}

/** Numbers after the first are not kept: a list counts on by itself. */
function toListNode(items: readonly ListItem[]): TipTapNode | null {
  const [first] = items;
  if (!first || (first.kind === 'orderedList' && items.length < 2)) return null;
  const content = items.map(({ inline }) => ({
    type: 'listItem',
    content: [{ type: 'paragraph', content: inline }],
  }));
  return first.number === 1
    ? { type: first.kind, content }
    : { type: first.kind, attrs: { start: first.number }, content };
}
