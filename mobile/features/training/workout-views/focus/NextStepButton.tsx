/*
 * Floats one button above the tab bar and decides from the workout's state what it does. It logs
 * the exercise's next open set; when none is left it moves the focus to the next entry, and when
 * there is no such entry it finishes the workout. The outer component hides the button during a
 * rest or while typing, and the inner ones read the entry and choose the step. The button thus
 * keeps no step of its own: a logged set changes the entry, and the next step follows from that.
 */
import { isRecoveryWorkoutData } from '@corvanta/shared/src/training/workout/recoveryActivities';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { hasOpenSet } from '@corvanta/shared/src/training/workout/workoutEntries';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useShake } from '#/components/feedback/useShake';
import { Button } from '#/components/kit/Button';
import { layerTouches } from '#/components/press/layerTouches';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { spacing } from '#/components/type/tokens';
import { lastCompletionStore, restStore } from '#/features/training/active-workout/activeWorkoutStore';
import {
  useEntryPart,
  useSetReader,
  useWorkoutEntries,
} from '#/features/training/active-workout/WorkoutEntries';
import { focusEntry } from '#/features/training/active-workout/workoutActions';
import { useOptionalCorvantaKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useToggleSet } from '#/features/training/set-table/useToggleSet';
import { useIsJustNew } from '#/hooks/useIsJustNew';
import { useTakesLostFocus } from '#/hooks/useTakesLostFocus';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameFields } from '#/utils/haveSameItems';
import { nextEntryKey } from '../nextSet';
import { isUnpickedChoice } from '../tabletop/chooseExercise';
import { nextOpenSet, type OpenSet } from '../tabletop/openSet';
import { STEP_OFFSET } from '../stepRoom';

interface NextStepButtonProps {
  entryKey: string;
  onFinish: () => void;
  /** The set lacks what must be typed, for which this view has no field. */
  onUnanswerable?: (() => void) | undefined;
}

/** The one thing to do now, within the thumb's reach. While the person rests, the rest stands in its place. */
export function NextStepButton(props: NextStepButtonProps) {
  const bottom = useTabBarFloatOffset(STEP_OFFSET);
  const isResting = useStorePart(restStore, (rest) => rest !== null);
  // Where no keyboard is provided the height counts as 0, so the button shows.
  const isTyping = (useOptionalCorvantaKeyboard()?.keyboardHeight ?? 0) > 0;
  // Keyed by the time of the last completion. For a moment after a set is logged the place gets
  // the swallowing style, as the button under the thumb may already stand for the next step.
  const isJustNew = useIsJustNew(useStorePart(lastCompletionStore, (completion) => completion?.atMs ?? null));
  if (isResting || isTyping) return null;
  return (
    <View style={[styles.place, isJustNew && layerTouches.swallowed, { bottom }]}>
      <Animated.View entering={FadeInDown.duration(160)} style={styles.step}>
        <ShownStep {...props} />
      </Animated.View>
    </View>
  );
}

/**
 * A component of its own, so that the focus hook runs when the button appears and not while
 * `NextStepButton` returns null.
 */
const ShownStep = (props: NextStepButtonProps) => (
  <View ref={useTakesLostFocus()}>
    <Step {...props} />
  </View>
);

function Step({ entryKey, onFinish, onUnanswerable }: NextStepButtonProps) {
  const { t } = useLocalization();
  // A missing entry counts as not in the card, so the checks below still find a step for it.
  const isInCard = useEntryPart(
    entryKey,
    (entry) => entry !== undefined && (isUnpickedChoice(entry) || isOpenRecovery(entry)),
  );
  // The title is translated inside the selector so that the result holds just a number and a
  // string, which compare by value. Another change to the entry that leaves the same set open then
  // needs no new drawing.
  const { setNumber, title } = useEntryPart(
    entryKey,
    (entry) => {
      const open = nextOpenSet(entry?.exerciseData ?? []);
      return { setNumber: open?.set.setNumber, title: open && logTitle(open, t) };
    },
    haveSameFields,
  );
  const next = useWorkoutEntries((entries) => nextEntryKey(entries, entryKey));
  // The card first asks which exercise it is, or has a timer of its own.
  if (isInCard) return null;
  // Open sets come before any move to another exercise. Rendering a separate component also lets
  // its hooks rely on a set number that exists.
  if (setNumber && title) return <LogSetButton {...{ entryKey, setNumber, title, onUnanswerable }} />;
  // Null means that no entry is left to go to, and only then is finishing offered.
  if (next === null) return <Button size="lg" icon="flag" title={t('Finish workout')} onPress={onFinish} />;
  return (
    <Button size="lg" icon="arrow-forward" title={t('Next exercise')} onPress={() => focusEntry(next)} />
  );
}

/**
 * Hides the button only while the recovery entry has an open set. Once that is done, the entry
 * goes on to the next exercise or the finish like the others.
 */
const isOpenRecovery = (entry: WorkoutDataEntry) => isRecoveryWorkoutData(entry) && hasOpenSet(entry);

/**
 * There is no default case, so a new kind of open set must get its own title here. Just the plain
 * set shows a number, and a missing one leaves its place empty.
 */
function logTitle({ kind, number }: OpenSet, t: Translate): string {
  switch (kind) {
    case 'warmup':
      return t('Log warm-up');
    case 'dropset':
      return t('Log drop set');
    case 'myorep':
      return t('Log myo-reps');
    case 'set':
      return t('Log set {{number}}', { number: number ?? '' });
  }
}

interface LogSetButtonProps {
  entryKey: string;
  setNumber: number;
  title: string;
  onUnanswerable: (() => void) | undefined;
}

function LogSetButton({ entryKey, setNumber, title, onUnanswerable }: LogSetButtonProps) {
  const { animatedStyle: shaking, shake } = useShake();
  // The set is read through a reader instead of being passed as a prop. When logging is refused,
  // the caller's `onUnanswerable` runs if there is one; otherwise the button shakes.
  const log = useToggleSet({
    entryKey,
    setNumber,
    getSet: useSetReader(entryKey, setNumber),
    onRefused: onUnanswerable ?? shake,
  });
  return (
    <Animated.View style={shaking}>
      <Button size="lg" icon="checkmark" haptic="none" title={title} onPress={log} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: spacing.lg, right: spacing.lg, alignItems: 'center' },
  step: { width: '100%', maxWidth: 480 },
});
