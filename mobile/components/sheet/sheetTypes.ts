import type { ReactNode } from 'react';

export interface BottomSheetProps {
  visible: boolean;
  /** The sheet asks to be closed. The owner answers by setting `visible` to false, and stays mounted until `onClosed`. */
  onClose: () => void;
  /** Runs once the sheet has gone. */
  onClosed?: (() => void) | undefined;
  title?: string | undefined;
  subtitle?: string | undefined;
  /** An element at the right end of the header. */
  headerRight?: ReactNode;
  showCloseButton?: boolean | undefined;
  showDragHandle?: boolean | undefined;
  /** The largest share of the window's height that the sheet may take. */
  maxHeight?: number | undefined;
  /** Rises with the on-screen keyboard, so that focused fields stay visible. */
  keyboardAvoiding?: boolean | undefined;
  /** Builds heavy content only once the sheet has begun to open. */
  deferContent?: boolean | undefined;
  children?: ReactNode;
  testID?: string | undefined;
}

export const DEFAULT_MAX_HEIGHT = 0.9;
