import { createContext, use } from 'react';
import type { ViewInstance } from 'react-native';

interface EditorExpansion {
  /** At most one row is open. */
  openId: string | null;
  toggle: (id: string) => void;
  /** Scrolls an opened editor into view. */
  reveal: (editor: ViewInstance) => void;
}

export const EditorExpansionContext = createContext<EditorExpansion>({
  openId: null,
  toggle: () => {},
  reveal: () => {},
});

/** What a `SettingRow` needs to open its editor in place, and close that of any other row. */
export function useExpansion(id: string) {
  const { openId, toggle, reveal } = use(EditorExpansionContext);
  return { open: openId === id, onToggle: () => toggle(id), onEditorLayout: reveal };
}
