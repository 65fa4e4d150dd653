const A = 65;

/**
 * Words as a tree of letters, in arrays that a search runs through without making anything. A node's children stand next
 * to each other, in the order of their letters.
 */
export interface WordTree {
  /** Which letters go on from here, a bit for each. */
  letters: Int32Array;
  firstChild: Int32Array;
  /** How rare the word is that ends here, or 0. */
  level: Uint8Array;
  /** The most common word that goes through here. */
  easiest: Uint8Array;
}

export function growWordTree(words: ReadonlyMap<string, number>): WordTree {
  const sorted = [...words.keys()].toSorted();
  const most = sorted.reduce((sum, word) => sum + word.length, 1);
  const letters = new Int32Array(most);
  const firstChild = new Int32Array(most);
  const level = new Uint8Array(most);
  const easiest = new Uint8Array(most).fill(255);
  let count = 1;

  function grow(node: number, from: number, to: number, depth: number) {
    let start = from;
    if (sorted[start]?.length === depth) {
      level[node] = words.get(sorted[start] ?? '') ?? 0;
      easiest[node] = level[node] ?? 255;
      start += 1;
    }
    const groups: [from: number, to: number][] = [];
    while (start < to) {
      const letter = sorted[start]?.charCodeAt(depth) ?? A;
      let end = start + 1;
      while (end < to && sorted[end]?.charCodeAt(depth) === letter) end += 1;
      letters[node] = (letters[node] ?? 0) | (1 << (letter - A));
      groups.push([start, end]);
      start = end;
    }
    const first = count;
    firstChild[node] = first;
    count += groups.length;
    for (const [index, group] of groups.entries()) {
      grow(first + index, ...group, depth + 1);
      easiest[node] = Math.min(easiest[node] ?? 255, easiest[first + index] ?? 255);
    }
  }
  grow(0, 0, sorted.length, 0);
  return {
    letters: letters.slice(0, count),
    firstChild: firstChild.slice(0, count),
    level: level.slice(0, count),
    easiest: easiest.slice(0, count),
  };
}

/** The node below for a letter from 0 to 25, or -1. */
export function childOf({ letters, firstChild }: WordTree, node: number, letter: number): number {
  const mask = letters[node] ?? 0;
  const bit = 1 << letter;
  return mask & bit ? (firstChild[node] ?? 0) + countBits(mask & (bit - 1)) : -1;
}

function countBits(mask: number): number {
  let bits = mask - ((mask >>> 1) & 0x55555555);
  bits = (bits & 0x33333333) + ((bits >>> 2) & 0x33333333);
  return Math.imul((bits + (bits >>> 4)) & 0x0f0f0f0f, 0x01010101) >>> 24;
}

/** Whether capital letters are a word. */
export function isWordIn(tree: WordTree, word: string): boolean {
  let node = 0;
  for (let place = 0; place < word.length && node >= 0; place += 1) {
    node = childOf(tree, node, word.charCodeAt(place) - A);
  }
  return node > 0 && (tree.level[node] ?? 0) > 0;
}
