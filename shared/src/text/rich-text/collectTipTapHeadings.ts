import { childrenOf, textOf, type TipTapNode } from './tipTapNode.ts';

export type TipTapHeading = { id: string; text: string; level: number };
export type TipTapHeadings = { headings: TipTapHeading[]; idByNode: Map<TipTapNode, string> };

type Candidate = { node: TipTapNode; text: string; level: number };

/** The headings of a document in order, each with an id that no other heading of it has. */
export function collectTipTapHeadings(
  document: TipTapNode,
  { maxLevel = 6, topLevelOnly = false }: { maxLevel?: number; topLevelOnly?: boolean } = {},
): TipTapHeadings {
  const candidates = findHeadings(document).filter(({ text, level }) => text !== '' && level <= maxLevel);
  const topLevel = Math.min(...candidates.map(({ level }) => level));
  const chosen = topLevelOnly ? candidates.filter(({ level }) => level === topLevel) : candidates;

  const headings: TipTapHeading[] = [];
  const idByNode = new Map<TipTapNode, string>();
  const taken = new Set<string>();
  for (const { node, text, level } of chosen) {
    const id = freeId(ownId(node) || slugifyHeading(text) || `heading-${headings.length}`, taken);
    taken.add(id);
    headings.push({ id, text, level });
    idByNode.set(node, id);
  }
  return { headings, idByNode };
}

function findHeadings(node: TipTapNode): Candidate[] {
  return childrenOf(node).flatMap((child) => {
    if (child.type !== 'heading') return findHeadings(child);
    return { node: child, text: collectHeadingText(child), level: Number(child.attrs?.level ?? 1) };
  });
}

function collectHeadingText(heading: TipTapNode): string {
  const joined = (node: TipTapNode): string => textOf(node) || childrenOf(node).map(joined).join('');
  return joined(heading).replace(/\s+/g, ' ').trim();
}

const ownId = ({ attrs }: TipTapNode) => (typeof attrs?.id === 'string' ? attrs.id.trim() : '');

const slugifyHeading = (text: string) =>
  text
    .toLowerCase()
    .match(/[\p{L}\p{M}\p{N}]+/gu)
    ?.join('-');

/** Skips ids that another heading already has, because a heading may really be called "intro-1". */
function freeId(base: string, taken: ReadonlySet<string>): string {
  let id = base;
  for (let repetition = 1; taken.has(id); repetition++) id = `${base}-${repetition}`;
  return id;
}
