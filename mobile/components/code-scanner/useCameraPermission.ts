import { useCallback, useEffect, useState } from 'react';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { askForCameraPermission, readCameraPermission } from '#/platform/camera/cameraPermission';
import { openAppSettings } from '#/platform/links/appSettings';
import type { PermissionAnswer } from '#/platform/permission/permission';

/**
 * Whether the camera may be used, null until it is known. `allow` asks, or opens the phone's settings after a final
 * refusal; it is null where neither helps.
 */
export function useCameraPermission() {
  const [permission, setPermission] = useState<PermissionAnswer | null>(null);
  const learn = useCallback(
    (answer: Promise<PermissionAnswer>) => answer.catch(() => 'denied' as const).then(setPermission),
    [],
  );
  useEffect(() => void learn(readCameraPermission()), [learn]);
  useEffect(() => {
    if (permission !== 'denied') return;
    return onAppPhaseChange((phase) => phase === 'active' && void learn(readCameraPermission()));
  }, [learn, permission]);
  const ways = {
    granted: null,
    denied: openAppSettings,
    undetermined: () => learn(askForCameraPermission()),
  };
  return { permission, allow: permission && ways[permission] };
}
