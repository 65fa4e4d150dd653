import { type ReactNode, useCallback, useState } from 'react';

export interface PaneLayer {
  id: number;
  key: string;
  page: ReactNode;
  /** The page came while another one was shown. */
  isSwap: boolean;
}

interface Layers {
  shown: PaneLayer | null;
  /** What the shown page takes the place of. These stay until it has arrived. */
  beneath: readonly PaneLayer[];
  lastId: number;
}

/** The shown page on top of those it takes the place of. */
export function usePaneLayers(pageKey: string | null, page: ReactNode) {
  const [layers, setLayers] = useState<Layers>({ shown: null, beneath: [], lastId: 0 });
  const current = withPage(layers, pageKey, page);
  if (current !== layers) setLayers(current);
  const dropBeneath = useCallback(
    (id: number) => setLayers((latest) => (latest.shown?.id === id ? { ...latest, beneath: [] } : latest)),
    [],
  );
  return { shown: current.shown, beneath: current.beneath, dropBeneath };
}

function withPage(layers: Layers, key: string | null, page: ReactNode): Layers {
  const { shown, beneath, lastId } = layers;
  if (key === null) return shown ? { shown: null, beneath: [], lastId } : layers;
  if (shown?.key === key) return shown.page === page ? layers : { ...layers, shown: { ...shown, page } };
  const id = lastId + 1;
  return {
    shown: { id, key, page, isSwap: shown !== null },
    beneath: shown ? [...beneath, shown] : [],
    lastId: id,
  };
}
