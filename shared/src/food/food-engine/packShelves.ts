import type { OntologyPack } from './pack.ts';

/**
 * Foods stand in the order in which people eat them: most are of the same classes as the one before, and one rank lower. The
 * app's own pack leaves that out. A pack that travels tells it of each.
 */
export const foldShelves = ({ nodes, ...pack }: OntologyPack): OntologyPack => ({
  ...pack,
  nodes: nodes.map((node, index) => {
    const { s = null, r, ...others } = node;
    const before = nodes[index - 1];
    const isBelow =
      !node.k && s && before?.r !== undefined && r === before.r - 1 && s.join() === before.s?.join();
    return isBelow ? others : { ...others, s, ...(r !== undefined && { r }) };
  }),
});

export function unfoldShelves({ nodes, ...pack }: OntologyPack): OntologyPack {
  const unfolded: OntologyPack['nodes'][number][] = [];
  for (const node of nodes) {
    const { s, r } = unfolded.at(-1) ?? {};
    const isBelow = !node.k && node.s === undefined && s && r !== undefined;
    unfolded.push(isBelow ? { ...node, s, r: r - 1 } : node);
  }
  return { ...pack, nodes: unfolded };
}
