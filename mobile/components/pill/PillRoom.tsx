import { type ReactNode, useMemo } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { wayBackPills } from './wayBackPills';

/** A pill with its margins. */
const ROW_HEIGHT = 36;

/** Moves every screen down a little while pills lead back to something, so that they cover no title. */
export function PillRoom({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const hasPills = useExternalStore(wayBackPills).size > 0;
  const moved = useMemo(
    () => (hasPills ? { ...insets, top: insets.top + ROW_HEIGHT } : insets),
    [hasPills, insets],
  );
  return <SafeAreaInsetsContext value={moved}>{children}</SafeAreaInsetsContext>;
}
