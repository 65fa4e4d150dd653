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

/** Takes the requests for a workspace that come from elsewhere, and the back button's. */
export function useSwitchRequests(options: SwitchRequestsOptions) {
  const isFocused = useIsFocused();
  const latest = useLatest({ ...options, isFocused });

  useEffect(
    () =>
      subscribeWorkspaceSwitch((key) => {
        const { keys, travelTo } = latest.current;
        const index = keys.indexOf(key);
        // Declined, so that the asker tries again: the list may still be loading.
        if (index < 0) return false;
        travelTo(index);
        return true;
      }),
    [latest],
  );

  // The latest listener is asked first, and the open workspace has its say before the pager: so this one comes early.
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
