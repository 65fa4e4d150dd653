import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { PersonalRecordResult } from '@corvanta/shared/src/exercises/comparePersonalRecords';
import { formatMeasurementValue } from '@corvanta/shared/src/measurements/formatMeasurement';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { StyleSheet } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

interface RecordBadgeProps {
  code: string;
  result: PersonalRecordResult;
  system: MeasurementSystem;
}

const ENTER = ZoomIn.duration(420).springify().damping(14);

/** Marks a cell whose value is a new record. */
export function RecordBadge({ code, result, system }: RecordBadgeProps) {
  const { t } = useLocalization();
  const reducedMotion = useReducedMotion();
  return (
    <Animated.View {...(!reducedMotion && { entering: ENTER })} style={styles.badge}>
      <Icon name="trophy" size={9} color="#422006" />
      <Text variant="tabLabel" color="#422006" numberOfLines={1} allowFontScaling={false}>
        {getRecordLabel(code, result, system, t) ?? t('PR')}
      </Text>
    </Animated.View>
  );
}

/** What kind of record it is, where that needs a word. */
function getRecordLabel(
  code: string,
  { repsAtWeight, prTypes }: PersonalRecordResult,
  system: MeasurementSystem,
  t: Translate,
): string | undefined {
  if (code === 'REPS' && repsAtWeight && !prTypes.includes('reps')) {
    const weight = formatMeasurementValue(repsAtWeight.weight, 'WEIGHT', system);
    return t('Rep PR at {{weight}}', { weight });
  }
  return prTypes.length === 1 && prTypes[0] === 'e1rm' ? t('Estimated 1RM PR') : undefined;
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -3,
    right: -2,
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 7,
    backgroundColor: '#FACC15',
    pointerEvents: 'none',
  },
});
