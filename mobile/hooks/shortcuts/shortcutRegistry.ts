export type Shortcut = {
  id: string;
  /** Compared without regard to letter case. */
  key: string;
  action: () => void;
  /** For a list of shortcuts. */
  [description: string]: unknown;
};

/** Shortcuts in the order in which they were first registered; a repeated id takes its old place. */
export function createShortcutRegistry() {
  const shortcuts = new Map<string, Shortcut>();
  return {
    registerShortcut: (shortcut: Shortcut) => void shortcuts.set(shortcut.id, shortcut),
    unregisterShortcut: (id: string) => void shortcuts.delete(id),
    getShortcuts: () => [...shortcuts.values()].map(describe),
    /** Runs the first shortcut of this key, as `normalizeShortcutKey` gives it. */
    press: (key: string) =>
      [...shortcuts.values()].find((shortcut) => shortcut.key.toLowerCase() === key)?.action(),
  };
}

/** A shortcut without its action. */
function describe(shortcut: Shortcut) {
  const { action: _, ...description } = shortcut;
  return description;
}

const NO_SHORTCUTS = ['shift', 'control', 'alt', 'meta', 'capslock', 'dead', 'process', 'unidentified'];

/** The pressed key in lower case; undefined for keys that only change others. */
export function normalizeShortcutKey({ key }: { key: string }): string | undefined {
  const name = key.toLowerCase();
  return NO_SHORTCUTS.includes(name) ? undefined : name;
}

/** The digit that was typed, "0" to "9"; null for any other key. */
export const normalizeDigitKey = ({ key }: { key: string }): string | null => (/^\d$/.test(key) ? key : null);
