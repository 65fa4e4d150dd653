import { Activity, useCallback, useState } from 'react';
import { ComingPart } from '#/components/lazy/ComingPart';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { NoTabBarContext } from '#/components/tab-bar/useTabBarClearance';
import { PERSONAL_CONTEXT_ID } from '#/features/gyms/world/buildLiveWorld';
import { GymsDemoProvider } from '#/features/gyms/world/GymsDemoProvider';
import { useActiveContext, useGymsStore } from '#/features/gyms/world/gymsStore';
import { useLiveGyms } from '#/features/gyms/world/useLiveGyms';
import { useBackWithin } from '#/shell/navigation/useBackWithin';
import { GymPages } from './GymPages';
import { LiveGymsFrame } from './LiveGymsFrame';
import { usePaneState } from './paneState';

const DemoWorld = createLazyPart(
  async () => (await import('./demo/DemoWorld')).DemoWorld,
  () => <ComingPart />,
);

/** The gyms for whoever hasn't got them among their workspaces, and everybody's way into the demo. */
export function GymsHubScreen({ onBack }: { onBack: () => void }) {
  const live = useLiveGyms(true);
  // Once opened, the demo stays: somebody may have set up a trial gym there.
  const [demo, setDemo] = useState<'unseen' | 'open' | 'left'>('unseen');
  const openDemo = useCallback(() => setDemo('open'), []);
  const leaveDemo = useCallback(() => setDemo((before) => (before === 'open' ? 'left' : before)), []);
  return (
    <NoTabBarContext value={true}>
      <GymsDemoProvider live={live.world} initialContextId={PERSONAL_CONTEXT_ID}>
        <LiveGymsFrame live={live} onLookAround={openDemo} onOpened={leaveDemo}>
          <Activity mode={demo === 'open' ? 'hidden' : 'visible'}>
            <OwnGyms onBack={onBack} />
          </Activity>
          {demo !== 'unseen' && (
            <Activity mode={demo === 'open' ? 'visible' : 'hidden'}>
              <Demo onLeave={leaveDemo} />
            </Activity>
          )}
        </LiveGymsFrame>
      </GymsDemoProvider>
    </NoTabBarContext>
  );
}

/** Back leads from a gym to the list of all, and from there out of the screen. */
function OwnGyms({ onBack }: { onBack: () => void }) {
  const { openPersonal } = useGymsStore();
  const isInGym = useActiveContext()?.kind === 'gym';
  useBackWithin(isInGym ? openPersonal : null);
  return <GymPages onBack={isInGym ? openPersonal : onBack} />;
}

function Demo({ onLeave }: { onLeave: () => void }) {
  const { addGym } = usePaneState();
  return <DemoWorld onLeave={onLeave} onCreate={addGym} />;
}
