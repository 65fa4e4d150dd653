import { type ReactNode, createContext, use, useMemo, useState } from 'react';
import type { ViewProps } from 'react-native';
import { type ColumnWidths, columnWidths } from './columnWidths';
import { useDuo } from './duoContexts';
import { ReservedRegionsProvider, useReservedRegions } from './ReservedRegionsProvider';

export type DuoPaneSplit = ColumnWidths<number>;

const DuoPaneSplitContext = createContext<DuoPaneSplit | null>(null);

/** The columns of the scene around, or null while it has one. */
export const useDuoPaneSplit = () => use(DuoPaneSplitContext);

/** The container of a main tab's scene: fills its parent and splits it in two where the window is wide enough. */
export function DuoScene({ children, ...props }: Omit<ViewProps, 'onLayout'>) {
  const { contentWidth } = useDuo();
  const [measuredWidth, setMeasuredWidth] = useState(0);
  return (
    <ReservedRegionsProvider
      {...props}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
    >
      <SplitProvider width={measuredWidth || contentWidth}>{children}</SplitProvider>
    </ReservedRegionsProvider>
  );
}

function SplitProvider({ width, children }: { width: number; children: ReactNode }) {
  const { twoColumn } = useDuo();
  const regions = useReservedRegions();
  const split = useMemo(() => {
    if (!twoColumn) return null;
    const { first, ...rest } = columnWidths(true, width, regions, 0);
    return typeof first === 'number' ? { first, ...rest } : null;
  }, [regions, twoColumn, width]);
  return <DuoPaneSplitContext value={split}>{children}</DuoPaneSplitContext>;
}
