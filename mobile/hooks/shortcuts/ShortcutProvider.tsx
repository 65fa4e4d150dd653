import { type ReactNode, createContext, use } from 'react';
import { useShortcuts } from './useShortcuts';

type ShortcutRegistry = ReturnType<typeof useShortcuts>;

const ShortcutContext = createContext<ShortcutRegistry | null>(null);

/** Holds the whole app's shortcuts. */
export function ShortcutProvider({ children }: { children: ReactNode }) {
  const registry = useShortcuts();
  return <ShortcutContext value={registry}>{children}</ShortcutContext>;
}

export function useAppShortcuts(): ShortcutRegistry {
  const registry = use(ShortcutContext);
  if (!registry) throw new Error('useAppShortcuts needs a <ShortcutProvider> above it.');
  return registry;
}
