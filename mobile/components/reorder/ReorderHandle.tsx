import { createContext, type ReactNode, use } from 'react';
import { View } from 'react-native';
import { DragHandle } from './DragHandle';
import type { ReorderControls } from './useReorderDrag';

/** The `ReorderList` row that is being drawn. It is missing for the copies that show during a drag. */
export const ReorderRowContext = createContext<{ entryKey: string; controls: ReorderControls } | null>(null);

/** What a row of a `ReorderList` is held by: a grip, or all of it. */
export function ReorderHandle({ children }: { children: ReactNode }) {
  const row = use(ReorderRowContext);
  return row ? <DragHandle {...row}>{children}</DragHandle> : <View>{children}</View>;
}
