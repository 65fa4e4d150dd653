import { type ReactNode, useCallback, useMemo } from 'react';
import { WorkspaceImmersiveContext } from '../requests/immersive';
import { WorkspaceTabScrollContext } from '../requests/tabScroll';
import { WorkspaceTabsContext } from '../requests/workspaceTabs';
import type { WorkspaceSections } from './useWorkspaceSections';

interface ProvidersProps {
  sections: WorkspaceSections;
  /** The tab whose screen stands inside. */
  tab: string;
  children: ReactNode;
}

/** What a workspace gives its screens. */
export function Providers({ sections, tab, children }: ProvidersProps) {
  const { select, scrolls, immersive, setImmersive } = sections;
  const tabs = useMemo(() => ({ setActiveTab: select }), [select]);
  const register = useCallback(
    (scrollToTop: () => void) => scrolls.register(tab, scrollToTop),
    [scrolls, tab],
  );
  const immersion = useMemo(() => ({ immersive, setImmersive }), [immersive, setImmersive]);
  return (
    <WorkspaceTabsContext value={tabs}>
      <WorkspaceTabScrollContext value={register}>
        <WorkspaceImmersiveContext value={immersion}>{children}</WorkspaceImmersiveContext>
      </WorkspaceTabScrollContext>
    </WorkspaceTabsContext>
  );
}
