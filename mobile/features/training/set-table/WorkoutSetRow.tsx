/*
 * Draws one set of an exercise card and handles ticking and deleting it by swipe or button. The
 * row gets shared facts from its card and subscribes to its own facts by entry key and set number,
 * so most changes to a set needn't pass through the card. The tick button and the right swipe call
 * the same toggle; a refusal shakes the row. One shared motion value drives both the tick and the
 * coloured wash behind the row. The card's purpose decides what is offered: a plan has no tick,
 * and records are looked for only while logging.
 */
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { RecordedLap } from '@corvanta/shared/src/training/laps/lapSets';
import type { PersonalRecordResult } from '@corvanta/shared/src/training/exercises/comparePersonalRecords';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { memo, useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeInUp, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useShake } from '#/components/feedback/useShake';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { DeleteBackground, RevealDeleteButton } from '#/components/rows/DeletePanels';
import { SwipeActionRow, type SwipeRowHandle } from '#/components/rows/SwipeActionRow';
import { useMobileTheme, useThemeColors } from '#/components/theme/useMobileTheme';
import { useSetReader } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MaybeTourZone, type TourStep } from './MaybeTourZone';
import { SetBadge } from './row/SetBadge';
import { SetCell } from './row/SetCell';
import { SetCheck, useDoneMotion } from './row/SetCheck';
import { SET_ROW_RADIUS, SwipeCompleteIndicator } from './row/swipePanels';
import { useSetRecord } from './row/useSetRecord';
import { useRemoveSet } from './useRemoveSet';
import { useToggleSet } from './useToggleSet';
import { type CardFacts, useSetName, useSetRowFacts } from './setRowFacts';

/** What rows call of their card. The same object for the card's whole life. */
export interface CardActions {
  onSetTypeTap: (setNumber: number) => void;
  /**
   * The row adds its own set number, so a cell hands over only the laps.
   */
  onRecordLaps: (setNumber: number, laps: RecordedLap[]) => void;
  /** Registers the row, so that the card can close it. Called with null when the row is removed. */
  registerSwipeRow: (setNumber: number, row: SwipeRowHandle | null) => void;
}

interface WorkoutSetRowProps {
  card: CardFacts;
  setNumber: number;
  actions: CardActions;
  /** Which records a set beats. It changes with them. */
  checkIsPR: (set: ExerciseSet) => PersonalRecordResult;
  tourStep?: TourStep | undefined;
}

/**
 * Recognised by identity, so it has to stay a single constant. It also lets MaybeTourZone receive
 * its required fields when no tour points at the row.
 */
const NO_STEP: TourStep = { stepKey: '', name: phrase(''), description: phrase(''), order: 0 };
/**
 * Set for the left swipe only; ticking keeps the threshold of SwipeActionRow.
 */
const DELETE_THRESHOLD = 140;
/** The row covers the panel again by then. */
const SWIPE_BACK_MS = 400;

/** One set: its badge, a cell for each measurement, and the tick. It can be swiped to tick or to delete it. */
export const WorkoutSetRow = memo(function WorkoutSetRow({
  card,
  setNumber,
  actions,
  checkIsPR,
  tourStep = NO_STEP,
}: WorkoutSetRowProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { entryKey, editable, canSwipe, purpose } = card;
  const facts = useSetRowFacts(entryKey, setNumber);
  const { isCompleted } = facts;
  const name = useSetName(entryKey, setNumber);
  // The third argument holds the check back until the set is ticked in a workout being logged.
  const record = useSetRecord(entryKey, setNumber, isCompleted && purpose === 'log', checkIsPR);
  // Shared by SetCheck and Wash, so the tick and the colour move together.
  const done = useDoneMotion(isCompleted);
  const { animatedStyle: shaking, shake } = useShake();
  // The set is read through getSet when the toggle needs it, so the row doesn't have to subscribe
  // to the typed values.
  const toggle = useToggleSet({
    entryKey,
    setNumber,
    getSet: useSetReader(entryKey, setNumber),
    onRefused: shake,
  });
  // Swiping to delete is offered only while the exercise has several sets, so the last one can't
  // be swiped away.
  const remove = useRemoveSet(entryKey, setNumber);
  // React calls a changed ref callback with null and then the new one with the row. Keeping the
  // function stable avoids unregistering and registering the row on each render.
  const register = useCallback(
    (row: SwipeRowHandle | null) => actions.registerSwipeRow(setNumber, row),
    [actions, setNumber],
  );
  const onRecordLaps = useCallback(
    (laps: RecordedLap[]) => actions.onRecordLaps(setNumber, laps),
    [actions, setNumber],
  );
  // A swipe flips isCompleted while the panel behind the row is still visible. The late value
  // keeps the panel on the state the swipe started from until the row has slid back.
  const wasCompleted = useLate(isCompleted, SWIPE_BACK_MS);

  // The order of the layers matters: the entrance moves the whole row, the swipe moves the content
  // over its panels, and the shake moves only the badge, cells and tick. The wash comes before
  // them so that it is painted underneath.
  return (
    <MaybeTourZone active={tourStep !== NO_STEP} {...tourStep}>
      <Animated.View entering={FadeInUp.duration(200)}>
        <SwipeActionRow
          ref={register}
          disabled={!canSwipe}
          {...(purpose !== 'plan' && {
            onSwipeRight: toggle,
            renderLeftIndicator: (progress) => (
              <SwipeCompleteIndicator progress={progress} isCompleted={wasCompleted} />
            ),
          })}
          {...(facts.hasMultipleSets && {
            onSwipeLeft: remove,
            leftThreshold: DELETE_THRESHOLD,
            renderRightIndicator: (progress) => (
              <DeleteBackground progress={progress} radius={SET_ROW_RADIUS} />
            ),
            renderRevealButton: () => <RevealDeleteButton radius={SET_ROW_RADIUS} />,
            revealLabel: t('Delete {set}', { set: name }),
          })}
          contentBackground={colors.card}
          style={styles.swipe}
        >
          <DrawnLater isUrgent={isCompleted}>
            <Wash done={done} />
          </DrawnLater>
          <Animated.View style={[styles.row, shaking]}>
            <SetBadge
              {...{ card, setNumber, name, facts }}
              onPress={editable ? actions.onSetTypeTap : undefined}
            />
            {card.codes.map((code, index) => (
              <SetCell
                key={code}
                {...{ card, setNumber, name, code, record, onRecordLaps }}
                fieldOrder={index}
                isLogged={isCompleted}
              />
            ))}
            {editable && purpose !== 'plan' && (
              <SetCheck
                {...{ isCompleted, done }}
                isNext={facts.isNext && purpose === 'log'}
                onPress={toggle}
                label={t('Done, {set}', { set: name })}
              />
            )}
          </Animated.View>
        </SwipeActionRow>
      </Animated.View>
    </MaybeTourZone>
  );
});

/** Runs across the row from its tick. */
function Wash({ done }: { done: SharedValue<number> }) {
  const { colors, themeShape } = useMobileTheme();
  // At 0 the wash is invisible and 40% wide, at 0.5 it has half its opacity and 70% of the width,
  // and at 1 it is full. Both are capped at 1, so a value that overshoots can't stretch it past
  // the row.
  const motion = useAnimatedStyle(() => ({
    opacity: Math.min(1, done.value),
    transform: [{ scaleX: Math.min(1, 0.4 + 0.6 * done.value) }],
  }));
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.wash,
        { borderRadius: themeShape.radii.md, backgroundColor: colorWithOpacity(colors.success, 0.13) },
        motion,
      ]}
    />
  );
}

/** The value as it was a moment ago. */
function useLate<Value>(value: Value, delayMs: number): Value {
  // Starts with the current value, so a row that mounts already ticked doesn't wait for the delay.
  const [late, setLate] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setLate(value), delayMs);
    // Drops the pending update when the value changes again. If a set is ticked and unticked 200
    // ms later, the late value never turns true.
    return () => clearTimeout(timer);
  }, [delayMs, value]);
  return late;
}

/**
 * The wash scales from its right edge, where the tick is, so it spreads leftwards.
 */
const styles = StyleSheet.create({
  swipe: { borderRadius: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 52, paddingVertical: 3 },
  // Lower than the row, so that done sets stay apart.
  wash: { position: 'absolute', top: 2, right: 0, bottom: 2, left: 0, transformOrigin: 'right' },
});
