import { inThread } from '../../utils/threads/inThread.ts';
import type { WordTree } from './wordTree.ts';

const MOST_MS = 60_000;

let tree: Promise<WordTree> | undefined;

/** All words that count. Reading them takes half a second, so a thread does it when the first game asks. */
export function readLexicon(): Promise<WordTree> {
  tree ??= inThread<WordTree>(new URL('lexiconThread.ts', import.meta.url), null, MOST_MS).catch(
    (failure: unknown) => {
      tree = undefined;
      throw failure;
    },
  );
  return tree;
}
