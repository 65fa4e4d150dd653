/*
 * Times how long the sortable exercise list takes to react when a card is lifted and when it is
 * dropped, and shows the averages in a dialog. A holder in memory feeds made-up entries to the
 * list through context, and the list hands back its ReorderDrag through onDrag. The measurement
 * calls that object's controls directly, with no finger involved, then waits for the matching
 * onDrag report and one more frame. Render times arrive beside this from the Profiler. Both are
 * kept in refs, so noting a figure causes no render of its own.
 */
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { Profiler, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import type { ReorderDrag } from '#/components/reorder/useReorderDrag';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { WorkoutView } from '#/features/training/active-workout/activeWorkoutStore';
import { createExerciseEditor } from '#/features/training/active-workout/createExerciseEditor';
import { type EntriesHolder, EntriesHolderContext } from '#/features/training/active-workout/EntriesHolder';
import {
  type ExerciseEditor,
  ExerciseEditorProvider,
} from '#/features/training/active-workout/ExerciseEditor';
import { CorvantaKeyboardProvider } from '#/components/amount-keyboard/CorvantaKeyboardProvider';
import { renderOpenCard } from '#/features/training/set-table/OpenExerciseCard';
import type { DndBenchmarkProps } from '#/features/training/workout-views/dndBenchmark';
import { SortableExerciseList } from '#/features/training/workout-views/SortableExerciseList';
import { useLatest } from '#/hooks/useLatest';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { nextFrame } from '#/utils/nextFrame';
import { describeDndBenchmark, type DndPhase } from './benchmarkTexts';

const EXERCISES = 32;
const ITERATIONS = 6;
const SETTLE_MS = 400;
const TITLE = 'Workout DnD benchmark';

/** Lifts and drops a card of a made-up workout, again and again. The open workout is not touched. */
export function WorkoutDndBenchmark({ label, onEnd }: DndBenchmarkProps) {
  const { background } = useThemeColors();
  const { alertProps, showAlert } = useAlertDialog();
  // createHolder is passed, not called, so React runs it once on mount and later renders keep the
  // same entries.
  const [holder] = useState(createHolder);
  const [isOver, setOver] = useState(false);
  const handlers = useRef<ExerciseEditor>({
    ...createExerciseEditor(holder),
    // These stand after the spread, so they replace the editor's own two handlers: swapping an
    // exercise or ticking a set does nothing here.
    handleReplaceExercise: () => {},
    handleToggleSetComplete: () => {},
  });
  const { onDrag, onRender, measure } = useMeasurement();
  // Read through latest.current when the run ends. Were onEnd and showAlert dependencies of the
  // effect, a new function from the parent would start the whole measurement again.
  const latest = useLatest({ onEnd, showAlert });
  useEffect(() => {
    // Leaving the screen does not stop measure, it only silences it: a result or failure that
    // comes later opens no dialog.
    let isLeft = false;
    const tell = (description: string) => {
      if (isLeft) return;
      // Takes the list off the screen before the dialog opens. The dialog is rendered outside that
      // condition, so it stays. A failed run takes the same way, with the error's message as the
      // text.
      setOver(true);
      latest.current.showAlert({ title: TITLE, description, onClose: () => latest.current.onEnd() });
    };
    measure().then(
      (summary) =>
        tell(
          describeDndBenchmark({
            label: `debug-menu-${label}`,
            exerciseCount: EXERCISES,
            syntheticExerciseCount: EXERCISES,
            iterations: ITERATIONS,
            summary,
          }),
        ),
      (failure: unknown) => tell(failure instanceof Error ? failure.message : String(failure)),
    );
    return () => {
      isLeft = true;
    };
  }, [label, latest, measure]);
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: background }]}>
      {!isOver && (
        <EntriesHolderContext value={holder}>
          <ExerciseEditorProvider handlersRef={handlers}>
            <CorvantaKeyboardProvider>
              <Profiler id="exercises" onRender={onRender}>
                <SortableExerciseList
                  renderCard={renderOpenCard}
                  onDrag={onDrag}
                  contentContainerStyle={styles.content}
                />
              </Profiler>
            </CorvantaKeyboardProvider>
          </ExerciseEditorProvider>
        </EntriesHolderContext>
      )}
      <AlertDialog {...alertProps} />
    </View>
  );
}

/**
 * Shared by createHolder and measure: the card that is picked up, benchmark-0, must be a key that
 * the holder really has.
 */
const keyOf = (index: number) => `benchmark-${index}`;

function createHolder(): EntriesHolder {
  const entries = createExternalStore<readonly WorkoutDataEntry[]>({
    initialValue: Array.from({ length: EXERCISES }, (_none, index) => ({
      entryKey: keyOf(index),
      exerciseCode: `BENCHMARK.${index}`,
      exerciseName: `Exercise ${index + 1}`,
      exerciseOrder: index,
      measurementTemplate: [{ measurementCode: 'WEIGHT' }, { measurementCode: 'REPS' }],
      exerciseData: [1, 2, 3].map((setNumber) => ({
        setNumber,
        setCompleted: false,
        setMeasurements: [
          { measurementCode: 'WEIGHT', measurementValue: 60 },
          { measurementCode: 'REPS', measurementValue: 8 },
        ],
      })),
    })),
  });
  return {
    name: 'benchmark',
    getSnapshot: entries.getSnapshot,
    subscribe: entries.subscribe,
    // The change gets a fresh array, so it may reorder or splice it without altering the snapshot
    // that readers hold. The entries inside are still the same objects.
    update: (change) => void entries.update((current) => change([...current])),
    view: createExternalStore<WorkoutView>({ initialValue: { collapsed: {}, focusedEntryKey: null } }),
    purpose: 'plan',
  };
}

interface Sample {
  wallMs: number;
  renderMs: number;
  commits: number;
}

const pause = () => new Promise((resolve) => setTimeout(resolve, SETTLE_MS));

/** From the call until the frame after the list has changed. */
function useMeasurement() {
  const drag = useRef<ReorderDrag | null>(null);
  // Set anew by each wait in measure. Until the first one it does nothing, so the list may report
  // before the measuring begins.
  const heard = useRef<(isLifted: boolean) => void>(() => {});
  const renders = useRef({ ms: 0, commits: 0 });

  const onDrag = useCallback((next: ReorderDrag) => {
    drag.current = next;
    // A draggedKey of null means that no card is lifted, so the list's state comes down to one
    // boolean.
    heard.current(next.draggedKey !== null);
  }, []);
  // The Profiler calls this once per commit. A lift that renders in two commits of 5 and 3 ms adds
  // up to 8 ms and 2 commits.
  const onRender = useCallback((_id: string, _phase: string, actualDuration: number) => {
    renders.current.ms += actualDuration;
    renders.current.commits += 1;
  }, []);
  const measure = useCallback(async () => {
    const until = (isLifted: boolean) =>
      new Promise<void>((resolve) => {
        // Reports of the other state are passed over, and the wait goes on. Further matching
        // reports resolve a settled promise, which has no effect.
        heard.current = (now) => now === isLifted && resolve();
      });
    const take = async (isLifted: boolean): Promise<Sample> => {
      // Zeroed before the clock starts, so renders of the previous step don't count towards this
      // one.
      renders.current = { ms: 0, commits: 0 };
      const startedAt = performance.now();
      // The listener has to be in place before the card moves: a report made during pickUp or drop
      // itself would otherwise be missed, and the wait would not end.
      const changed = until(isLifted);
      if (isLifted) drag.current?.controls.pickUp(keyOf(0), { x: 40, y: 200 });
      else drag.current?.controls.drop(null);
      await changed;
      await nextFrame();
      const wallMs = performance.now() - startedAt;
      // The wall time is already fixed, so this wait is not part of it. The render figures are
      // read only afterwards, and so include commits that come in while the list settles.
      await pause();
      return { wallMs, renderMs: renders.current.ms, commits: renders.current.commits };
    };
    // Lets the list mount and hand over its ReorderDrag first. As long as drag.current is null,
    // the optional calls in take do nothing.
    await pause();
    const collapse: Sample[] = [];
    const expand: Sample[] = [];
    // Lift and drop must alternate, as each starts from the state the other leaves. Six rounds
    // give 12 samples, and with the pause before them 13 pauses of 400 ms, about 5.2 seconds of
    // waiting alone.
    for (let iteration = 0; iteration < ITERATIONS; iteration++) {
      collapse.push(await take(true));
      expand.push(await take(false));
    }
    return { collapse: toPhase(collapse), expand: toPhase(expand) };
  }, []);
  return { onDrag, onRender, measure };
}

function toPhase(samples: readonly Sample[]): DndPhase {
  const average = (of: (sample: Sample) => number) =>
    samples.reduce((sum, sample) => sum + of(sample), 0) / samples.length;
  // Without a single commit the Profiler was silent, and averages of 0 would look like real
  // figures. The two fields are left out instead, and describeDndBenchmark prints a question mark
  // for each.
  const isProfiled = samples.some(({ commits }) => commits > 0);
  return {
    wallAvgMs: average(({ wallMs }) => wallMs),
    ...(isProfiled && {
      profilerAvgMs: average(({ renderMs }) => renderMs),
      profilerCommitAvg: average(({ commits }) => commits),
    }),
  };
}

const styles = StyleSheet.create({ content: { padding: 16 } });
