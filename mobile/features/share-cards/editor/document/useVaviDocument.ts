import {
  emptyHistory,
  recordHistory,
  redoHistory,
  undoHistory,
} from '@corvanta/shared/src/share-cards/editHistory';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { useMemo, useState } from 'react';
import { heldSlider } from '../../options/heldSlider';

type Change = (document: VaviDocument) => VaviDocument;

/** The card that is being made, with all that can be undone. Null until a look was chosen. */
export function useVaviDocument() {
  const [{ document, history }, setState] = useState({
    document: null as VaviDocument | null,
    history: emptyHistory<VaviDocument>(),
  });
  const edits = useMemo(() => {
    let lastDrag: number | null = null;
    const step = (take: typeof undoHistory<VaviDocument>) =>
      setState((state) => {
        const taken = state.document && take(state.history, state.document);
        return taken ? { document: taken.restore, history: taken.history } : state;
      });
    return {
      start: (first: VaviDocument | null) => setState({ document: first, history: emptyHistory() }),
      /** Quick edits with the same key are one step back, and so is a slider's whole way. */
      edit: (change: Change, key?: string) => {
        const now = Date.now();
        const drag = heldSlider();
        const isSameDrag = drag !== null && drag === lastDrag;
        lastDrag = drag;
        setState((state) => {
          const next = state.document && change(state.document);
          if (!state.document || !next || next === state.document) return state;
          const { history } = state;
          const at = isSameDrag && history.lastKey === key ? history.lastAt : now;
          return { document: next, history: recordHistory(history, state.document, at, key) };
        });
      },
      undo: () => step(undoHistory),
      redo: () => step(redoHistory),
    };
  }, []);
  return { document, canUndo: history.past.length > 0, canRedo: history.future.length > 0, ...edits };
}

export type DocumentEdit = ReturnType<typeof useVaviDocument>['edit'];
