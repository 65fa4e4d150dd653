import { createContext, use, useRef } from 'react';
import type { ViewInstance } from 'react-native';

export const ShowOnPageContext = createContext<((opened: ViewInstance) => void) | null>(null);

/** For the view around what opens near the end of a page: the page scrolls until all of it is in sight. */
export function useShownOnPage() {
  const show = use(ShowOnPageContext);
  const view = useRef<ViewInstance>(null);
  return { ref: view, onLayout: () => view.current && show?.(view.current) };
}
