import { View } from 'react-native';
import { MenuSection } from '#/components/rows/MenuSection';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { HeartRateSimulatorRow } from './HeartRateSimulatorRow';
import { HeartRateSourcePanel } from './HeartRateSourcePanel';

/** All that people set about their heart rate, for a page of settings. */
export function HeartRateSettings() {
  const isAdmin = useIsAdmin();
  return (
    <View>
      <HeartRateSourcePanel />
      {isAdmin && (
        <MenuSection margin="mx-0">
          <HeartRateSimulatorRow />
        </MenuSection>
      )}
    </View>
  );
}
