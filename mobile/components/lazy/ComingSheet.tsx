import { useIsLate } from '#/hooks/useIsLate';
import { BottomSheet } from '../sheet/BottomSheet';
import { ComingPart } from './ComingPart';

/** Where the line is fast, the sheet itself is there sooner. */
const SHOWS_AFTER_MS = 600;

interface ComingSheetProps {
  visible?: boolean | undefined;
  onClose: () => void;
}

/** Stands in for a sheet, or another layer over the page, while its code is fetched. */
export const ComingSheet = ({ visible = true, onClose }: ComingSheetProps) => (
  <BottomSheet visible={useIsLate(visible, SHOWS_AFTER_MS)} onClose={onClose}>
    <ComingPart style={{ backgroundColor: 'transparent' }} />
  </BottomSheet>
);
