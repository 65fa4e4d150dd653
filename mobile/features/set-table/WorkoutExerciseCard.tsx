import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { getMeasurementUnitData } from '@corvanta/shared/src/workout/measurementUnitData';
import { getWorkoutMeasurementSchema } from '@corvanta/shared/src/workout/measurementSchema';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/workout/workoutDataTypes';
import { memo, type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LayoutAnimationConfig } from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import type { SwipeRowHandle } from '#/components/rows/SwipeActionRow';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalExerciseUserData } from '#/db/exercises/useLocalExerciseUserData';
import { useExerciseEditor } from '#/features/active-workout/ExerciseEditor';
import { useEntryPart, useSetNumbers } from '#/features/active-workout/WorkoutEntries';
import type { EffortScale } from '#/features/amount-keyboard/EffortScaleToggle';
import { useExercisePlateLoadingMode } from '#/features/amount-keyboard/exercisePlates';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CardFooter } from './card/CardFooter';
import { CardHeader } from './card/CardHeader';
import { EffortQuestion } from './card/EffortQuestion';
import { MeasurementColumnHeader } from './card/MeasurementColumnHeader';
import { isPushupExercise } from './isPushupExercise';
import { CardSheets, useCardSheets } from './menu/CardSheets';
import type { CardMenuOptions } from './menu/ExerciseCardMenu';
import type { TourStep } from './MaybeTourZone';
import { type CardFacts, haveSameFields } from './setRowFacts';
import { TouchTarget } from './TouchTarget';
import { type CardActions, WorkoutSetRow } from './WorkoutSetRow';

export interface WorkoutExerciseCardProps extends Partial<CardMenuOptions> {
  entryKey: string;
  measurementSystem: MeasurementSystem;
  /** False for a card that is only looked at. */
  editable?: boolean | undefined;
  isWorkoutLog?: boolean | undefined;
  /** The card's place among the cards, by which next and previous go through the fields. */
  keyboardGroupOrder?: number | undefined;
  /** False while a card is being dragged. */
  swipeActionsEnabled?: boolean | undefined;
  isCollapsed?: boolean | undefined;
  onCollapsedChange?: ((isCollapsed: boolean) => void) | undefined;
  effortScale?: EffortScale | undefined;
  onEffortScaleChange?: ((effortScale: EffortScale) => void) | undefined;
  /** The steps of a guided tour that point at a set, by its number. */
  tourSteps?: Readonly<Partial<Record<number, TourStep>>> | undefined;
  /** Puts the header into what drags the card, or another in its place, which then opens the exercise's menu. */
  wrapHeader?: ((header: ReactNode, openMenu: () => void) => ReactNode) | undefined;
}

/** One exercise of a workout with its sets. Values are read by their cells, so typing never draws the card. */
export const WorkoutExerciseCard = memo(function WorkoutExerciseCard({
  isCollapsed = false,
  onCollapsedChange,
  onEffortScaleChange,
  tourSteps,
  wrapHeader = (header) => header,
  isFirst = false,
  isLast = false,
  isExcludedFromProgression,
  onOpenIntervalTargets,
  ...props
}: WorkoutExerciseCardProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const card = useCardFacts(props);
  const { entryKey, editable, measurementSystem, effortScale } = card;
  const setNumbers = useSetNumbers(entryKey);
  const personalBests = usePersonalBests(card);
  const sheets = useCardSheets();
  const { actions, closeSwipeRows } = useCardActions(card, setNumbers, sheets.open);
  const openMenu = () => {
    closeSwipeRows();
    sheets.open({ kind: 'menu' });
  };

  return (
    <Card padding="p-3">
      {wrapHeader(
        <CardHeader
          card={card}
          isCollapsed={isCollapsed}
          onToggle={onCollapsedChange && (() => onCollapsedChange(!isCollapsed))}
          onOpenMenu={editable ? openMenu : undefined}
        />,
        openMenu,
      )}
      {!isCollapsed && (
        <>
          <TouchTarget
            accessibilityLabel={t('Change what you log')}
            hitSlop={{ top: 8, bottom: 6 }}
            onPress={editable ? () => sheets.open({ kind: 'measurements' }) : undefined}
            style={styles.columns}
          >
            <View style={styles.badgeColumn} />
            {card.codes.map((code) => (
              <MeasurementColumnHeader
                key={code}
                {...{ code, measurementSystem, effortScale, colors }}
                isWeightPerSide={card.isWeightPerSide}
                preferredUnit={code === 'DISTANCE' ? card.distanceUnit : null}
              />
            ))}
            {editable && <View style={styles.checkColumn} />}
          </TouchTarget>
          <LayoutAnimationConfig skipEntering>
            {setNumbers.map((setNumber) => (
              <WorkoutSetRow
                key={`set-${setNumber}`}
                {...{ card, setNumber, actions, personalBests }}
                tourStep={tourSteps?.[setNumber]}
              />
            ))}
          </LayoutAnimationConfig>
          {editable && <EffortQuestion {...{ entryKey, effortScale }} />}
          <CardFooter card={card} />
        </>
      )}
      {editable && (
        <CardSheets
          {...{ entryKey, sheets, effortScale, onEffortScaleChange, isFirst, isLast }}
          {...{ isExcludedFromProgression, onOpenIntervalTargets }}
        />
      )}
    </Card>
  );
});

type CardFactsProps = Pick<
  WorkoutExerciseCardProps,
  | 'entryKey'
  | 'measurementSystem'
  | 'editable'
  | 'isWorkoutLog'
  | 'keyboardGroupOrder'
  | 'swipeActionsEnabled'
  | 'effortScale'
>;

function useCardFacts({
  entryKey,
  measurementSystem,
  editable = true,
  isWorkoutLog = false,
  keyboardGroupOrder = 0,
  swipeActionsEnabled = true,
  effortScale = 'RPE',
}: CardFactsProps): CardFacts {
  const entry = useEntryPart(entryKey, (one) => toEntryFacts(one, measurementSystem), haveSameFields);
  const plateLoadingMode = useExercisePlateLoadingMode(entry.exerciseCode);
  return useMemo(
    () => ({
      ...entry,
      entryKey,
      codes: entry.codes.split(' ').filter(Boolean),
      measurementSystem,
      plateLoadingMode,
      keyboardGroupOrder,
      effortScale,
      editable,
      isWorkoutLog,
      canSwipe: editable && swipeActionsEnabled,
    }),
    [
      editable,
      effortScale,
      entry,
      entryKey,
      isWorkoutLog,
      keyboardGroupOrder,
      measurementSystem,
      plateLoadingMode,
      swipeActionsEnabled,
    ],
  );
}

/** Rests stand below the sets and not among their values. */
function toEntryFacts(entry: WorkoutDataEntry | undefined, measurementSystem: MeasurementSystem) {
  const columns = entry ? getWorkoutMeasurementSchema(entry) : [];
  const distance = columns.find((column) => column.measurementCode === 'DISTANCE');
  const unit =
    distance &&
    getMeasurementUnitData({ measurementCode: 'DISTANCE', measurementSystem, workoutData: entry });
  return {
    exerciseCode: (entry && getResolvedWorkoutExerciseCode(entry)) ?? '',
    codes: columns
      .map((column) => column.measurementCode)
      .filter((code) => code !== 'REST')
      .join(' '),
    distanceUnit: distance?.preferredUnit ?? unit?.unitCode ?? null,
    isWeightPerSide: entry?.isWeightPerSide === true,
    isPushup: isPushupExercise(entry?.exerciseCode, entry?.exerciseName),
  };
}

/** What was best before this workout. Only a set that is done can beat it, so nobody looks for it earlier. */
function usePersonalBests({ entryKey, exerciseCode }: CardFacts) {
  const enabled = useEntryPart(
    entryKey,
    (entry) => entry?.exerciseData?.some((set) => set.setCompleted) ?? false,
  );
  return useLocalExerciseUserData(exerciseCode, { enabled }).personalBestData;
}

/** What the rows call. Made once, so that opening a sheet draws no row. */
function useCardActions(
  card: CardFacts,
  setNumbers: readonly number[],
  openSheet: ReturnType<typeof useCardSheets>['open'],
) {
  const editor = useExerciseEditor();
  const { entryKey, codes } = card;
  const [swipeRows] = useState(() => new Map<number, SwipeRowHandle>());
  const hasTime = codes.includes('DURATION');
  const latestNumbers = useLatest(setNumbers);
  const actions = useMemo<CardActions>(
    () => ({
      onSetTypeTap: (setNumber) => openSheet({ kind: 'setType', setNumber }),
      onRecordLaps: (first, laps) => {
        const last = latestNumbers.current.at(-1) ?? 0;
        laps.forEach((seconds, index) => {
          const setNumber = first + index;
          if (setNumber > last) editor?.handleAddSet(entryKey);
          editor?.handleUpdateSet(entryKey, setNumber, 'LAPS', 1);
          if (hasTime) editor?.handleUpdateSet(entryKey, setNumber, 'DURATION', seconds);
        });
      },
      registerSwipeRow: (setNumber, row) => {
        if (row) swipeRows.set(setNumber, row);
        else swipeRows.delete(setNumber);
      },
    }),
    [editor, entryKey, hasTime, latestNumbers, openSheet, swipeRows],
  );
  return { actions, closeSwipeRows: () => swipeRows.forEach((row) => row.close()) };
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 6, marginTop: 6 },
  badgeColumn: { width: 36 },
  checkColumn: { width: 44 },
});
