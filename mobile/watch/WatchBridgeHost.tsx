import { useEffect, useState } from 'react';
import { useToday } from '#/hooks/useToday';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useAuth } from '#/lib/session/useAuth';
import { createWatchTransport } from '#/platform/watch/createWatchTransport';
import { resolveWatchNativeModule } from '#/platform/watch/resolveWatchNativeModule';
import { WORKSPACES_META } from '#/shell/workspaces/workspaceMeta';

/** Joins the app to the person's watch, on phones that can have one. */
export function WatchBridgeHost() {
  const [transport] = useState(() => createWatchTransport(resolveWatchNativeModule()));
  return transport.isAvailable ? <Bridge transport={transport} /> : null;
}

/** Its code is fetched only where there can be a watch. */
function Bridge({ transport }: { transport: ReturnType<typeof createWatchTransport> }) {
  const { authData, measurementSystem } = useAuth();
  const userId = authData?.userInfo.userId;
  const today = useToday();
  useEffect(() => {
    if (!userId) return undefined;
    const closing = new AbortController();
    const start = async () => {
      const { startWatchBridge } = await import('./bridge/startWatchBridge');
      if (!closing.signal.aborted)
        closing.signal.addEventListener('abort', startWatchBridge(transport, WORKSPACES_META));
    };
    start().catch(reportUnexpected);
    return () => closing.abort();
  }, [measurementSystem, today, transport, userId]);
  return null;
}
