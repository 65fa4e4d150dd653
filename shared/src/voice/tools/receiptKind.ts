/** What the receipt of a change shows. */
export type ReceiptKind =
  | 'set'
  | 'edit'
  | 'add'
  | 'remove'
  | 'timer'
  | 'navigate'
  | 'workout'
  /** It waits to be logged, such as a food in the tray. */
  | 'queued'
  | 'food'
  | 'water'
  | 'goal'
  | 'weight'
  | 'undo';
