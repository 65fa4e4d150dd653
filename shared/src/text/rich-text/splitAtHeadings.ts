import { collectTipTapHeadings } from './collectTipTapHeadings.ts';
import { childrenOf, type TipTapNode } from './tipTapNode.ts';

export interface DocumentSection {
  /** Empty for what stands before the first heading. */
  id: string;
  title: string;
  content: TipTapNode;
}

/** A document cut before each of its main headings, so that a reader can jump between them. */
export function splitAtHeadings(document: TipTapNode): DocumentSection[] {
  const { headings, idByNode } = collectTipTapHeadings(document, { topLevelOnly: true });
  const sections: { id: string; nodes: TipTapNode[] }[] = [];
  for (const node of childrenOf(document)) {
    const id = idByNode.get(node);
    const current = sections.at(-1);
    if (id !== undefined || !current) sections.push({ id: id ?? '', nodes: [node] });
    else current.nodes.push(node);
  }
  return sections.map(({ id, nodes }) => ({
    id,
    title: headings.find((heading) => heading.id === id)?.text ?? '',
    content: { ...document, content: nodes },
  }));
}
