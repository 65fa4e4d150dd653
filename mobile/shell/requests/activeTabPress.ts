type PressHandler = () => unknown;

const handlers = new Map<string, PressHandler>();

/**
 * Handles a press on a tab that is already open. The handler returns true when it did something. Returns a function
 * that removes it.
 */
export function setActiveTabPressHandler(tab: string, handler: PressHandler): () => void {
  handlers.set(tab, handler);
  return () => {
    if (handlers.get(tab) === handler) handlers.delete(tab);
  };
}

export const handleActiveTabPress = (tab: string): boolean => handlers.get(tab)?.() === true;
