type PressHandler = () => unknown;

const handlers = new Map<string, PressHandler>();

/** Answers a press on a tab that is already open, with true when it did something. Returns how to take it back. */
export function setActiveTabPressHandler(tab: string, handler: PressHandler): () => void {
  handlers.set(tab, handler);
  return () => {
    if (handlers.get(tab) === handler) handlers.delete(tab);
  };
}

export const handleActiveTabPress = (tab: string): boolean => handlers.get(tab)?.() === true;
