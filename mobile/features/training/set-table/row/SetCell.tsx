import type { PersonalRecordResult } from '@corvanta/shared/src/training/exercises/comparePersonalRecords';
import type { RecordedLap } from '@corvanta/shared/src/training/laps/lapSets';
import { isLoadBesideBody, isWorkMeasurement } from '@corvanta/shared/src/training/measurements/enteredValue';
import { readShare } from '@corvanta/shared/src/training/progression/trainingMaxShares';
import { makeCellKey } from '@corvanta/shared/src/training/partner-session/cellKey';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import type { MeasurementValue } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useSetMeasurement } from '#/features/training/active-workout/WorkoutEntries';
import { TRAINING_MAX_PERCENT } from '#/components/amount-keyboard/keyboardRequest';
import { MeasurementInput } from '#/components/amount-keyboard/MeasurementInput';
import { toSetFieldId } from '#/components/amount-keyboard/setFieldId';
import { isWeightMeasurementCode } from '../measurementCodes';
import { setCellPlaces } from '../setCellPlaces';
import { setCellPlaceholder } from './setCellPlaceholder';
import type { CardFacts } from '../setRowFacts';
import { CellRecordBadge } from './CellRecordBadge';

interface SetCellProps {
  card: CardFacts;
  setNumber: number;
  /** What the set is called aloud. */
  name: string;
  code: string;
  fieldOrder: number;
  isLogged: boolean;
  record: PersonalRecordResult | null;
  onRecordLaps: (laps: RecordedLap[]) => void;
}

/** One value of a set. It reads its own measurement, so a key press draws this cell and no other. */
export const SetCell = memo(function SetCell({
  card,
  setNumber,
  name,
  code,
  fieldOrder,
  isLogged,
  record,
  onRecordLaps,
}: SetCellProps) {
  const { entryKey, exerciseCode, editable, measurementSystem, distanceUnit, purpose } = card;
  const isPlan = purpose === 'plan';
  const canMeasure = editable && purpose === 'log';
  const editor = useExerciseEditor();
  const { Ghost } = setCellPlaces.use();
  const inputId = toSetFieldId(entryKey, setNumber, code);
  const cellKey = makeCellKey(exerciseCode, setNumber, code);
  const measurement = useSetMeasurement(entryKey, setNumber, code);
  const { measurementValue, measurementPlaceholder } = measurement ?? {};
  const planned = measurementValue ?? measurementPlaceholder;
  const isWeight = isWeightMeasurementCode(code);
  const isShare = card.isShareOfMax && code === 'WEIGHT';
  const onChangeValue = useCallback(
    (value: MeasurementValue) => editor?.handleUpdateSet(entryKey, setNumber, code, value),
    [code, editor, entryKey, setNumber],
  );
  const onAddSet = useCallback(() => editor?.handleAddSet(entryKey), [editor, entryKey]);
  return (
    <View style={styles.cell}>
      <MeasurementInput
        inputId={inputId}
        cellKey={cellKey}
        measurementCode={isShare ? TRAINING_MAX_PERCENT : code}
        value={isShare ? toPercent(planned) : toCellValue(isPlan ? planned : measurementValue)}
        placeholder={setCellPlaceholder({
          code,
          placeholder: isPlan ? null : toCellValue(measurementPlaceholder),
          isDone: isLogged,
          effortFallback: editable ? card.effortScale : null,
          hideHeartRatePlaceholder: card.isWorkoutLog,
        })}
        editable={editable}
        measurementSystem={measurementSystem}
        effortScale={code === 'RPE' ? card.effortScale : undefined}
        isPerSide={card.isWeightPerSide && isWeight}
        plateLoadingMode={isWeight && !isShare ? card.plateLoadingMode : 'none'}
        // No work at all skips the set, and whoever lifts without a weight enters a 0. A plan of 0 counts as none.
        allowZero={isWorkMeasurement(code) || isLoadBesideBody(code) || (isWeight && !isPlan)}
        fieldTone={isLogged ? 'logged' : 'default'}
        preferredUnit={code === 'DISTANCE' ? distanceUnit : null}
        exerciseCode={exerciseCode}
        keyboardGroupId={entryKey}
        keyboardGroupOrder={card.keyboardGroupOrder}
        keyboardSetNumber={setNumber}
        setName={name}
        keyboardFieldOrder={fieldOrder}
        onChangeValue={onChangeValue}
        onChangeRange={isPlan && code === 'REPS' ? onChangeValue : undefined}
        onAddSet={editable ? onAddSet : undefined}
        onLapsRecorded={editable ? onRecordLaps : undefined}
        enablePushupAutoCount={card.isPushup && canMeasure && code === 'REPS'}
        enableLapCounter={canMeasure && code === 'LAPS'}
        enableHeartRateMonitor={canMeasure && code === 'HEART_RATE' && toCellValue(measurementValue) === null}
        enablePaceMap={canMeasure && code === 'DISTANCE' && distanceUnit !== null}
      />
      {Ghost && purpose === 'log' && !isShare && (
        <Ghost
          cellKey={cellKey}
          inputId={inputId}
          measurementSystem={measurementSystem}
          preferredUnit={code === 'DISTANCE' ? distanceUnit : null}
        />
      )}
      {record?.isPR && record.prMeasurements.includes(code) && (
        <CellRecordBadge code={code} result={record} system={measurementSystem} />
      )}
    </View>
  );
});

function toPercent(planned: MeasurementValue | undefined): number | null {
  const share = readShare(planned);
  return share && roundTo(share * 100, 2);
}

/** An empty text counts as no value. */
const toCellValue = (value: MeasurementValue | undefined): MeasurementValue =>
  typeof value === 'number' || (typeof value === 'string' && value.trim() !== '') ? value : null;

const styles = StyleSheet.create({ cell: { flex: 1 } });
