import { useIsFocused } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { PaneActiveContext } from '#/components/glass/glassContexts';
import { useLatest } from '#/hooks/useLatest';
import { onBackButton } from '#/platform/back-button/backButton';
import { setActiveTabPressHandler } from '../requests/activeTabPress';
import { publishSectionedWorkspace } from '../requests/activeWorkspace';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

interface SectionsOnShowOptions {
  workspaceKey: WorkspaceKey;
  tabPressKey: string | undefined;
  /** Returns true when it went back to the start. */
  backToStart: () => boolean;
  /** What a press on the open tab does, if it is more than going back to the start. */
  onTabPress?: (() => boolean) | undefined;
}

/**
 * Makes a sectioned workspace the active one and lets it handle the back button while it is visible, which means
 * that no other tab, pane or screen covers it.
 */
export function useSectionsOnShow({
  workspaceKey,
  tabPressKey,
  backToStart,
  onTabPress = backToStart,
}: SectionsOnShowOptions) {
  const isOnShow = useIsOnShow();
  const latest = useLatest({ backToStart, onTabPress });

  useEffect(() => {
    if (!isOnShow) return;
    const stops = [publishSectionedWorkspace(workspaceKey), onBackButton(() => latest.current.backToStart())];
    if (tabPressKey) stops.push(setActiveTabPressHandler(tabPressKey, () => latest.current.onTabPress()));
    return () => stops.forEach((stop) => stop());
  }, [isOnShow, latest, tabPressKey, workspaceKey]);
}

/** Whether people see the calling screen: no other tab, pane or screen is in front of it. */
export function useIsOnShow(): boolean {
  const isFocused = useIsFocused();
  const isPaneActive = use(PaneActiveContext);
  return isFocused && isPaneActive;
}
