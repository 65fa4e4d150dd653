import { INTERVAL_SEGMENT_COLORS } from '@corvanta/shared/src/training/intervals/blueprint';
import type { RunKind } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { PillBadge } from '#/components/pill/PillBadge';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

interface RunKindMarkProps {
  kind: RunKind;
  isNext: boolean;
  isDone: boolean;
}

/** Whether a run is done or comes next, else how hard it is. */
export function RunKindMark({ kind, isNext, isDone }: RunKindMarkProps) {
  const { t } = useLocalization();
  if (isDone) {
    return (
      <View {...drawingOf(t('Done', 'completed'))}>
        <Icon name="checkmark-circle" color="success" />
      </View>
    );
  }
  if (isNext) return <PillBadge size="sm" label={t('Next')} style={styles.badge} />;
  const isEasy = kind === 'easy' || kind === 'long' || kind === 'run-walk';
  return (
    <View style={[styles.dot, { backgroundColor: INTERVAL_SEGMENT_COLORS[isEasy ? 'warmup' : 'work'] }]} />
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
