import { useCallback, useEffect, useState } from 'react';
import { askForCameraPermission, readCameraPermission } from '#/platform/camera/cameraPermission';
import type { PermissionAnswer } from '#/platform/permission/permission';

/** Whether the camera may be used, null until it is known, and how to ask for it. */
export function useCameraPermission() {
  const [permission, setPermission] = useState<PermissionAnswer | null>(null);
  const learn = useCallback(
    (answer: Promise<PermissionAnswer>) => answer.catch(() => 'denied' as const).then(setPermission),
    [],
  );
  useEffect(() => void learn(readCameraPermission()), [learn]);
  return { permission, ask: () => learn(askForCameraPermission()) };
}
