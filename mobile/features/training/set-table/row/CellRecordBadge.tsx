import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { PersonalRecordResult } from '@corvanta/shared/src/training/exercises/comparePersonalRecords';
import { formatMeasurementValue } from '@corvanta/shared/src/training/measurements/formatMeasurement';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { StyleSheet } from 'react-native';
import { RecordBadge } from '#/components/pill/RecordBadge';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CellRecordBadgeProps {
  code: string;
  result: PersonalRecordResult;
  system: MeasurementSystem;
}

/** Marks a cell whose value is a new record. */
export function CellRecordBadge({ code, result, system }: CellRecordBadgeProps) {
  const { t } = useLocalization();
  return <RecordBadge isNew label={getRecordLabel(code, result, system, t)} style={styles.corner} />;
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

const styles = StyleSheet.create({ corner: { position: 'absolute', top: -3, right: -2, zIndex: 2 } });
