import { createContext, use, useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';

/** Registers a function that scrolls a screen to its top, and returns the one that removes it. */
type RegisterScrollToTop = (scrollToTop: () => void) => () => void;

export const WorkspaceTabScrollContext = createContext<RegisterScrollToTop | null>(null);

/** Lets a press on the open tab bring the calling screen back to its top. */
export function useWorkspaceTabScrollToTop(scrollToTop: () => void) {
  const register = use(WorkspaceTabScrollContext);
  const latest = useLatest(scrollToTop);
  useEffect(() => register?.(() => latest.current()), [latest, register]);
}

export const shouldScrollWorkspaceTabToTop = ({
  isReselect,
  handledBySelect,
  handledByReselect,
}: {
  isReselect: boolean;
  handledBySelect: boolean;
  handledByReselect: boolean;
}) => isReselect && !handledBySelect && !handledByReselect;
