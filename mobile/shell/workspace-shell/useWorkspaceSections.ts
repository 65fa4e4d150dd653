import { useCallback, useEffect, useState } from 'react';
import { type SharedValue, makeMutable } from 'react-native-reanimated';
import { useLatest } from '#/hooks/useLatest';
import { retainImmersive } from '../requests/immersive';
import { setStoredWorkspaceTab } from '../requests/rememberedPlaces';
import { subscribeWorkspaceTab } from '../requests/workspaceTabs';
import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { announceSelection, hasScreen } from './selectTab';
import { useIsOnShow } from './useSectionsOnShow';
import type { WorkspaceConfig } from './workspaceConfig';

interface SectionsOptions {
  config: WorkspaceConfig;
  workspaceKey: WorkspaceKey;
  startTab: string;
  isRemembered: boolean;
  /** Opens the profile where it is a screen of its own and not one of the tabs. */
  onProfile?: () => void;
}

/** The state of a workspace: its open tab, the tabs whose screens exist, and whether one thing fills it. */
export function useWorkspaceSections({
  config,
  workspaceKey,
  startTab,
  isRemembered,
  onProfile,
}: SectionsOptions) {
  const [{ tab, mounted }, setOpen] = useState({ tab: startTab, mounted: [startTab] });
  const [immersive, setImmersive] = useState(false);
  const [scrolls] = useState(createTabScrolls);
  const latest = useLatest({ config, tab, onProfile });
  // A link may open another workspace while this one fills the app, and that one needs its tab bar.
  const isFillingApp = useIsOnShow() && immersive;

  const select = useCallback(
    (next: string) => {
      const current = latest.current;
      if (next === 'profile' && current.onProfile) return current.onProfile();
      if (!hasScreen(current.config, next)) return;
      const isReselect = next === current.tab;
      if (announceSelection(current.config, next, isReselect)) scrolls.toTop(next);
      setOpen((open) => ({
        tab: next,
        mounted: open.mounted.includes(next) ? open.mounted : [...open.mounted, next],
      }));
      if (isRemembered) setStoredWorkspaceTab(workspaceKey, next);
    },
    [isRemembered, latest, scrolls, workspaceKey],
  );

  useEffect(() => subscribeWorkspaceTab(workspaceKey, select), [select, workspaceKey]);
  useEffect(() => (isFillingApp ? retainImmersive() : undefined), [isFillingApp]);

  return { tab, mounted, select, immersive, setImmersive, scrolls };
}

/** For each tab: how far it is scrolled, and the function that scrolls it to its top. */
function createTabScrolls() {
  const offsets = new Map<string, SharedValue<number>>();
  const waysToTop = new Map<string, () => void>();
  return {
    offsetOf: (tab: string): SharedValue<number> => {
      const offset = offsets.get(tab) ?? makeMutable(0);
      offsets.set(tab, offset);
      return offset;
    },
    toTop: (tab: string) => waysToTop.get(tab)?.(),
    register: (tab: string, scrollToTop: () => void) => {
      waysToTop.set(tab, scrollToTop);
      return () => {
        if (waysToTop.get(tab) === scrollToTop) waysToTop.delete(tab);
      };
    },
  };
}

export type WorkspaceSections = ReturnType<typeof useWorkspaceSections>;
