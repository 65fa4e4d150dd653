import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { AttachedGymMemberView } from '#/features/gyms/demo/AttachedGymMemberView';
import { DemoBar } from '#/features/gyms/demo/DemoBar';
import { DemoLobby } from '#/features/gyms/demo/DemoLobby';
import { DemoSection } from '#/features/gyms/demo/DemoSection';
import { DEMO_TABLES } from '#/features/gyms/demo/demoTables';
import { GymSetup } from '#/features/gyms/demo/GymSetup';
import { GymsDemoProvider } from '#/features/gyms/world/GymsDemoProvider';
import { gymContextId } from '#/features/gyms/world/gymContextId';
import { useGymsStore } from '#/features/gyms/world/gymsStore';
import { useBackWithin } from '#/shell/navigation/useBackWithin';
import { GymPages } from '../GymPages';
import { PaneStateProvider } from '../paneState';

interface DemoWorldProps {
  onLeave: () => void;
  /** Leads to a real gym of one's own. */
  onCreate: () => void;
}

/** Four gyms that don't exist, in which it is always the same Wednesday evening. */
export const DemoWorld = (props: DemoWorldProps) => (
  <GymsDemoProvider demo={DEMO_TABLES} initialContextId={gymContextId('iron')}>
    <DemoPages {...props} />
  </GymsDemoProvider>
);

type Page = 'lobby' | 'gym' | 'setup';

function DemoPages({ onLeave, onCreate }: DemoWorldProps) {
  const { background } = useThemeColors();
  const { setActiveContextId, openPersonal } = useGymsStore();
  const [page, setPage] = useState<Page>('lobby');
  const state = useMemo(() => {
    const openContext = (id: string) => {
      setActiveContextId(id);
      setPage('gym');
    };
    return {
      loading: false,
      failed: false,
      retry: () => {},
      Section: DemoSection,
      Personal: AttachedGymMemberView,
      addGym: () => setPage('setup'),
      lookAround: () => setPage('lobby'),
      openContext,
      openSettings: () => {},
    };
  }, [setActiveContextId]);
  const toLobby = () => setPage('lobby');
  useBackWithin(page === 'lobby' ? onLeave : toLobby);
  return (
    <PaneStateProvider value={state}>
      <View style={[styles.fill, { backgroundColor: background }]}>
        <View style={styles.fill}>
          {page === 'lobby' && (
            <DemoLobby
              onBack={onLeave}
              onOpen={state.openContext}
              onSetUp={() => setPage('setup')}
              onMember={() => {
                openPersonal();
                setPage('gym');
              }}
            />
          )}
          {page === 'setup' && <GymSetup onBack={toLobby} onLaunched={() => setPage('gym')} />}
          {page === 'gym' && <GymPages onBack={toLobby} />}
        </View>
        <DemoBar onCreate={onCreate} isQuiet={page === 'setup'} isBelowTabs={page === 'gym'} />
      </View>
    </PaneStateProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
