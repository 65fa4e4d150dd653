import { Activity, type ReactNode, useMemo, useState } from 'react';
import { columnWidths } from '#/components/two-pane/columnWidths';
import { ReservedRegionsProvider, useReservedRegions } from '#/components/two-pane/ReservedRegionsProvider';
import { type PaneFrame, paneFrame } from './paneFrame';

interface SectionPanesProps {
  /** The tabs whose screens exist, in the order in which they were first opened. */
  keys: readonly string[];
  tab: string;
  /** The tab whose pane keeps the first column. */
  leading?: string | undefined;
  renderPane: (key: string, frame: PaneFrame) => ReactNode;
}

/** A workspace's screens. Hidden ones keep their state and rest. */
export function SectionPanes(props: SectionPanesProps) {
  const [width, setWidth] = useState(0);
  return (
    <ReservedRegionsProvider onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <PaneFrames {...props} width={width} />
    </ReservedRegionsProvider>
  );
}

function PaneFrames({ keys, tab, leading, renderPane, width }: SectionPanesProps & { width: number }) {
  const regions = useReservedRegions();
  const columns = useMemo(() => columnWidths(true, width, regions, 0), [regions, width]);
  return keys.map((key) => (
    <Activity key={key} mode={key === tab || key === leading ? 'visible' : 'hidden'}>
      {renderPane(key, paneFrame({ key, tab, leading, width, columns }))}
    </Activity>
  ));
}
