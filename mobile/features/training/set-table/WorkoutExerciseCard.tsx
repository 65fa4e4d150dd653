import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LayoutAnimationConfig } from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { usePRChecker } from '#/db/exercises/usePRChecker';
import { useEntryPart, useSetNumbers } from '#/features/training/active-workout/WorkoutEntries';
import type { EffortScale } from '#/components/amount-keyboard/EffortScaleToggle';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CardFooter } from './card/CardFooter';
import { CardHeader } from './card/CardHeader';
import { EffortQuestion } from './card/EffortQuestion';
import { MeasurementColumnHeader } from './MeasurementColumnHeader';
import { useCardActions } from './card/useCardActions';
import { useCardFacts } from './card/useCardFacts';
import { CardSheets, useCardSheets } from './menu/CardSheets';
import type { CardMenuOptions } from './menu/ExerciseCardMenu';
import type { TourStep } from './MaybeTourZone';
import type { CardFacts } from './setRowFacts';
import { TouchTarget } from './TouchTarget';
import { WorkoutSetRow } from './WorkoutSetRow';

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
  /** Stands between the header and the sets. */
  guide?: ReactNode;
  /** Puts the header into what drags the card, or another in its place, which then opens the exercise's menu. */
  wrapHeader?: ((header: ReactNode, openMenu: () => void) => ReactNode) | undefined;
}

/** One exercise of a workout with its sets. Values are read by their cells, so typing never draws the card. */
export const WorkoutExerciseCard = memo(function WorkoutExerciseCard({
  isCollapsed = false,
  onCollapsedChange,
  onEffortScaleChange,
  tourSteps,
  guide,
  wrapHeader = (header) => header,
  isFirst = false,
  isLast = false,
  isExcludedFromProgression,
  ...props
}: WorkoutExerciseCardProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const card = useCardFacts(props);
  const { entryKey, editable, measurementSystem, effortScale } = card;
  const setNumbers = useSetNumbers(entryKey);
  const checkIsPR = useRecordCheck(card);
  const sheets = useCardSheets();
  const { actions, closeSwipeRows } = useCardActions(card, sheets.open);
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
          {guide}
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
                isCrowded={card.codes.length > 2}
                isShareOfMax={card.isShareOfMax}
              />
            ))}
            {editable && card.purpose !== 'plan' && <View style={styles.checkColumn} />}
          </TouchTarget>
          <LayoutAnimationConfig skipEntering>
            {setNumbers.map((setNumber) => (
              <WorkoutSetRow
                key={`set-${setNumber}`}
                {...{ card, setNumber, actions, checkIsPR }}
                tourStep={tourSteps?.[setNumber]}
              />
            ))}
          </LayoutAnimationConfig>
          {editable && card.purpose === 'log' && <EffortQuestion {...{ entryKey, effortScale }} />}
          <CardFooter card={card} onChangeRest={() => sheets.open({ kind: 'rest' })} />
        </>
      )}
      {editable && (
        <CardSheets
          {...{ entryKey, sheets, effortScale, onEffortScaleChange, isFirst, isLast }}
          isExcludedFromProgression={isExcludedFromProgression}
        />
      )}
    </Card>
  );
});

/** Compares sets with the best ones before this workout. They are looked up only when a set is done. */
function useRecordCheck({ entryKey, exerciseCode, purpose }: CardFacts) {
  const isNeeded = useEntryPart(
    entryKey,
    (entry) => purpose === 'log' && (entry?.exerciseData?.some((set) => set.setCompleted) ?? false),
  );
  return usePRChecker(isNeeded ? exerciseCode : null).checkIsPR;
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 6, marginTop: 6 },
  badgeColumn: { width: 36 },
  checkColumn: { width: 44 },
});
