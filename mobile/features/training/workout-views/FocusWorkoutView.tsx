import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { PageFade } from '#/components/tab-bar/PageFade';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { spacing } from '#/components/type/tokens';
import { getActiveEntries, workoutViewStore } from '#/features/training/active-workout/activeWorkoutStore';
import { OpenExerciseCard } from '#/features/training/set-table/OpenExerciseCard';
import { useEntryKeys } from '#/features/training/active-workout/WorkoutEntries';
import { focusEntry } from '#/features/training/active-workout/workoutActions';
import { SmartTargetsIntro } from '#/features/training/progression/SmartTargetsIntro';
import { KeyboardSpacer } from '#/components/amount-keyboard/KeyboardSpacer';
import { useKeyboardAwareScroll } from '#/components/amount-keyboard/useKeyboardAwareScroll';
import { useStorePart } from '#/hooks/useStorePart';
import { ExerciseStats } from './focus/ExerciseStats';
import { STEP_ROOM, STEP_TOP, useRestRoom } from './stepRoom';
import { FocusFilmStrip, STRIP_HEIGHT } from './focus/FocusFilmStrip';
import { FocusHeading } from './focus/FocusHeading';
import { GroupLine } from './focus/GroupLine';
import { HeroPager } from './focus/HeroPager';
import { NextStepButton } from './focus/NextStepButton';
import { useFollowLoggedSets } from './focus/useFollowLoggedSets';
import { useStepInView } from './focus/useStepInView';
import { tabletopExerciseIndex } from './tabletop/chooseExercise';
import { WorkoutVolumeBar } from './WorkoutVolumeBar';

interface FocusWorkoutViewProps {
  onAddExercises: () => void;
  onFinish: () => void;
}

/** The workout one exercise at a time. */
export function FocusWorkoutView({ onAddExercises, onFinish }: FocusWorkoutViewProps) {
  const entryKeys = useEntryKeys();
  // Its place, since the key follows a moment after the first drawing and would draw everything again.
  const index = useStorePart(workoutViewStore, ({ focusedEntryKey }) => {
    const focused = focusedEntryKey === null ? -1 : entryKeys.indexOf(focusedEntryKey);
    return focused >= 0 ? focused : firstOpenIndex();
  });
  const paddingBottom = useTabBarPadding(STEP_ROOM);
  const { height: windowHeight } = useWindowDimensions();
  const heroHeight = Math.round(Math.min(280, windowHeight * 0.17, windowHeight - FIRST_SET_NEEDS));
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const { onScroll, offset } = useKeyboardAwareScroll(scroll, { extraBottomInset: useRestRoom() });
  useFollowLoggedSets();

  const entryKey = entryKeys[index];
  // An exercise stays in front when its last set is done: it may still ask how hard that was.
  useEffect(() => {
    if (entryKey === undefined) return undefined;
    const focusedKey = () => workoutViewStore.getSnapshot().focusedEntryKey;
    if (!entryKeys.includes(focusedKey() ?? '')) focusEntry(entryKey);
    return workoutViewStore.subscribe(() => {
      if (focusedKey() === null) focusEntry(entryKey);
    });
  }, [entryKey, entryKeys]);
  useStepInView(scroll, offset, entryKey);
  const show = (next: number) => focusEntry(entryKeys[next] ?? null);
  if (entryKey === undefined) return null;
  return (
    <View style={styles.view}>
      <KeyboardAvoidingView>
        <ScrollView
          ref={scroll}
          onScroll={onScroll}
          scrollEventThrottle={32}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom }}
        >
          {heroHeight >= LEAST_HERO && (
            <View style={styles.hero}>
              <HeroPager {...{ entryKeys, index }} onIndexChange={show} height={heroHeight} />
            </View>
          )}
          <View style={styles.strip}>
            <DrawnLater>
              <FocusFilmStrip {...{ entryKeys, index, onAddExercises }} onIndexChange={show} />
            </DrawnLater>
          </View>
          <GroupLine entryKey={entryKey} />
          <View style={styles.card}>
            <OpenExerciseCard
              key={entryKey}
              {...{ entryKey, index }}
              isLast={index === entryKeys.length - 1}
              canCollapse={false}
              wrapHeader={(_header, openMenu) => <FocusHeading entryKey={entryKey} onOpenMenu={openMenu} />}
            />
          </View>
          <DrawnLater>
            <View style={styles.card}>
              <SmartTargetsIntro />
            </View>
            <ExerciseStats key={`stats-${entryKey}`} entryKey={entryKey} />
            <View style={styles.card}>
              <WorkoutVolumeBar />
            </View>
            <KeyboardSpacer />
          </DrawnLater>
        </ScrollView>
      </KeyboardAvoidingView>
      {/* The keyboard covers them: over it, they would hide the note that is typed. */}
      <DrawnLater>
        <PageFade above={STEP_TOP} />
        <NextStepButton {...{ entryKey, onFinish }} />
      </DrawnLater>
    </View>
  );
}

/** What stands above and below the first set, which people must see before they log it. */
const FIRST_SET_NEEDS = 540;
/** A smaller picture shows nothing. */
const LEAST_HERO = 64;

const firstOpenIndex = () => tabletopExerciseIndex(getActiveEntries()) ?? 0;

const styles = StyleSheet.create({
  view: { flex: 1 },
  hero: { marginHorizontal: spacing.lg, marginTop: spacing.xs, marginBottom: spacing.sm },
  // The tiles come a moment later and move nothing.
  strip: { minHeight: STRIP_HEIGHT },
  card: { marginHorizontal: spacing.lg, marginTop: spacing.sm },
});
