import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { useActiveContext, useGymsStore } from '#/features/gyms/world/gymsStore';
import type { useLiveGyms } from '#/features/gyms/world/useLiveGyms';
import { useStaffGymRequests } from '#/features/gyms/staffGymRequests';
import { CreateGymSheet } from './create/CreateGymSheet';
import { GymsHome } from './home/GymsHome';
import { LiveSection } from './LiveSection';
import { PaneStateProvider, type SectionProps } from './paneState';
import { GymSettingsSheet } from './settings/GymSettingsSheet';

interface LiveGymsFrameProps {
  live: ReturnType<typeof useLiveGyms>;
  onLookAround: () => void;
  /** Runs once a gym was chosen or created. */
  onOpened?: () => void;
  children: ReactNode;
}

/** What the pages of real gyms have around them: the way to a new gym, and to the settings. */
export function LiveGymsFrame({ live, onLookAround, onOpened, children }: LiveGymsFrameProps) {
  const { loading, failed, retry } = live;
  const { openOrg, setActiveContextId } = useGymsStore();
  const active = useActiveContext();
  const [sheet, setSheet] = useState<'create' | 'settings' | null>(null);
  const state = useMemo(
    () => ({
      loading,
      failed,
      retry,
      Section: SectionOfGym,
      Personal: GymsHome,
      addGym: () => setSheet('create'),
      lookAround: onLookAround,
      openContext: (id: string) => {
        setActiveContextId(id);
        onOpened?.();
      },
      openSettings: () => setSheet('settings'),
    }),
    [failed, loading, onLookAround, onOpened, retry, setActiveContextId],
  );
  useStaffGymRequests(
    useCallback(
      (orgId: string) => {
        openOrg(orgId);
        onOpened?.();
      },
      [onOpened, openOrg],
    ),
  );
  const org = active?.kind === 'gym' ? active.live : undefined;
  return (
    <PaneStateProvider value={state}>
      {children}
      <CreateGymSheet
        visible={sheet === 'create'}
        onClose={() => setSheet(null)}
        onCreated={(orgId) => {
          openOrg(orgId);
          onOpened?.();
        }}
      />
      {org && (
        <GymSettingsSheet
          key={org.orgId}
          orgId={org.orgId}
          visible={sheet === 'settings'}
          onClose={() => setSheet(null)}
        />
      )}
    </PaneStateProvider>
  );
}

const SectionOfGym = ({ context: { live }, ...props }: SectionProps) =>
  live ? <LiveSection org={live} {...props} /> : null;
