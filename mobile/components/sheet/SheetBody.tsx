import { useMemo } from 'react';
import { BottomSheetContext, BottomSheetInternalContext } from './sheetContexts';
import type { BottomSheetProps } from './sheetTypes';
import { shrinkScrollBody } from './shrinkScrollBody';
import { useDeferredSheetContent } from './useDeferredSheetContent';

const FITS = { fitToContents: true };

type SheetBodyProps = Pick<BottomSheetProps, 'visible' | 'deferContent' | 'onClose' | 'children'>;

/** What stands below a sheet's header. It may close the sheet, and scrolls where it is taller. */
export function SheetBody({ visible, deferContent = false, onClose, children }: SheetBodyProps) {
  const showsContent = useDeferredSheetContent(visible, deferContent);
  const controller = useMemo(() => ({ close: onClose }), [onClose]);
  return (
    <BottomSheetInternalContext value={FITS}>
      <BottomSheetContext value={controller}>{showsContent && shrinkScrollBody(children)}</BottomSheetContext>
    </BottomSheetInternalContext>
  );
}
