import { type ReactNode, createContext } from 'react';
import { useShortcuts } from './useShortcuts';

type ShortcutRegistry = ReturnType<typeof useShortcuts>;

const ShortcutContext = createContext<ShortcutRegistry | null>(null);

/** Holds the whole app's shortcuts. */
export function ShortcutProvider({ children }: { children: ReactNode }) {
  const registry = useShortcuts();
  return <ShortcutContext value={registry}>{children}</ShortcutContext>;
}
