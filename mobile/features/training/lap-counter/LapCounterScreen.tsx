import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useHandedOver } from '#/hooks/useHandedOver';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { lapRun, lapTaker } from './lapRun';
import { ReadyLaps } from './screen/ReadyLaps';
import { RunningLaps } from './screen/RunningLaps';
import { StoppedLaps } from './screen/StoppedLaps';

/** Times laps. Leaving the screen lets them run on. */
export function LapCounterScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const run = useExternalStore(lapRun);
  useHandedOver(lapTaker);
  return (
    <View style={[styles.screen, { backgroundColor: background, paddingBottom: bottom + spacing.lg }]}>
      <ScreenHeader title={t('Laps')} />
      {run.at === 'ready' && <ReadyLaps />}
      {run.at === 'running' && <RunningLaps {...run} />}
      {run.at === 'stopped' && <StoppedLaps run={run} />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
