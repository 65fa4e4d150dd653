import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { onBackButton } from '#/platform/back-button/backButton';
import { subscribeWorkspaceSwitch } from '#/shell/requests/workspaceSwitch';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';

interface SwitchRequestsOptions {
  keys: readonly WorkspaceKey[];
  focusedKey: WorkspaceKey;
  travelTo: (index: number) => void;
}

/** Answers requests to open a workspace, and the back button. */
export function useSwitchRequests(options: SwitchRequestsOptions) {
  const isFocused = useIsFocused();
  const latest = useLatest({ ...options, isFocused });

  useEffect(
    () =>
      subscribeWorkspaceSwitch((key) => {
        const { keys, travelTo } = latest.current;
        const index = keys.indexOf(key);
        // Refused, so that the caller tries again: the list may still be loading.
        if (index < 0) return false;
        travelTo(index);
        return true;
      }),
    [latest],
  );

  // The newest listener is asked first. This one registers early, so that the open workspace is asked before the
  // pager.
  useLayoutEffect(
    () =>
      onBackButton(() => {
        const { keys, focusedKey, travelTo, isFocused: isInFront } = latest.current;
        if (!isInFront || focusedKey === 'workout') return false;
        travelTo(keys.indexOf('workout'));
        return true;
      }),
    [latest],
  );
}
