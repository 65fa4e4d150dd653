import { type Phrase, phrase, type Translate } from '@corvanta/shared/src/localization/phrase';
import { ACTIVE_LOG_IDENTIFIER } from '@corvanta/shared/src/training/workout/log/activeLogIdentifier';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSWRConfig } from 'swr';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { optional } from '#/db/optional';
import { markExpectedActiveWorkoutSwap } from '#/features/training/active-workout/expectedSwap';
import { whenWorkoutKnown } from '#/features/training/active-workout/whenWorkoutKnown';
import { clearWorkoutState } from '#/features/training/active-workout/workoutPersistence';
import { useLatest } from '#/hooks/useLatest';
import { getWorkoutByIdentifierQueryKey } from '#/lib/api/hooks/useGetWorkoutByIdentifier.generated';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { mirrorStartedWorkoutToLocalDb } from './mirrorStartedWorkout';
import { isNoExercisesRefusal, startFromTemplate, type StartRequest } from './startFromTemplate';
import { newProgramStartTraceId, traceProgramStart } from './traceProgramStart';
import { isAskedAboutElsewhere } from './workoutStarting';

interface StartOptions {
  /** The title of the alert that shows why a start failed. */
  failureTitle?: Phrase;
  onStarted?: (started: { workoutLog: Workout; workoutId: string }) => void;
}

/** Two buttons on two screens would open two logs. */
let isAnyStarting = false;

/** Starts a template, a program day or an earlier log again. The screen shows the alert and the question it gives. */
export function useStartWorkoutFromTemplate({
  onStarted,
  failureTitle = phrase('Could not start workout'),
}: StartOptions = {}) {
  const { t } = useLocalization();
  const latest = useLatest({ t, onStarted, failureTitle });
  const handOver = useHandOver();
  const { question, ask, answer } = useQuestion();
  const [isStarting, setIsStarting] = useState(false);
  const [alertInfo, setAlertInfo] = useState<AlertInfo | null>(null);

  const startWorkoutFromTemplate = useCallback(
    async (workout: Workout | string) => {
      if (isAnyStarting) return;
      isAnyStarting = true;
      const traceId = newProgramStartTraceId();
      const startedAtMs = Date.now();
      setIsStarting(true);
      try {
        await whenWorkoutKnown(); // a link opens the app, which reads its workout meanwhile
        const workoutLog = await startFromTemplate(workout, { traceId, handOver, mayReplace: ask });
        if (!workoutLog) return;
        const workoutId = workoutLog.workoutId ?? '';
        traceProgramStart('started', { traceId, workoutId, totalMs: Date.now() - startedAtMs });
        latest.current.onStarted?.({ workoutLog, workoutId });
      } catch (error) {
        const { t: translate, failureTitle: title } = latest.current;
        setAlertInfo(toAlert(error, translate, title));
      } finally {
        isAnyStarting = false;
        setIsStarting(false);
      }
    },
    [ask, handOver, latest],
  );

  const confirmInfo = question
    ? {
        title: t('Workout In Progress'),
        description: question.isElsewhere
          ? t(
              'This workout may be active on another device. Replacing it will replace it everywhere. Continue?',
            )
          : t('You already have a workout in progress. Replace it with this one?'),
        confirmText: t('Replace'),
        destructive: true,
      }
    : null;
  return {
    startWorkoutFromTemplate,
    isStarting,
    alertInfo,
    showAlert: setAlertInfo as (info: AlertInfo) => void,
    confirmInfo,
    clearAlert: () => setAlertInfo(null),
    clearConfirm: () => answer(false),
    handleConfirm: () => answer(true),
  };
}

function toAlert(error: unknown, t: Translate, failureTitle: Phrase): AlertInfo {
  if (!isNoExercisesRefusal(error)) {
    return { title: t(failureTitle), description: getErrorMessage(error) };
  }
  return {
    title: t('No exercises yet'),
    description: t(
      "This workout has no exercises yet, so there's nothing to log. Add one, or pick another workout.",
    ),
  };
}

/** Makes a new log the open one everywhere: on the screen, on the device, and among the cached answers. */
function useHandOver(): StartRequest['handOver'] {
  const { mutate } = useSWRConfig();
  return useCallback(
    async (log, mirrored) => {
      markExpectedActiveWorkoutSwap(log.workoutId ?? '');
      await clearWorkoutState();
      if (mirrored) {
        await mirrorStartedWorkoutToLocalDb(log, {
          ...optional,
          queryLocalWorkouts: async () => [...mirrored.activeLogs],
          onError: (error) =>
            console.warn('[useStartWorkoutFromTemplate] Failed to mirror active workout:', error),
        });
      }
      await mutate(
        getWorkoutByIdentifierQueryKey(ACTIVE_LOG_IDENTIFIER),
        { data: log },
        { revalidate: false },
      );
    },
    [mutate],
  );
}

/** Asks one question at a time and waits for its answer. */
function useQuestion() {
  const resolver = useRef<((isYes: boolean) => void) | null>(null);
  const [question, setQuestion] = useState<{ isElsewhere: boolean } | null>(null);
  const ask = useCallback(
    (isElsewhere: boolean) =>
      new Promise<boolean>((resolve) => {
        resolver.current = resolve;
        setQuestion({ isElsewhere });
        isAskedAboutElsewhere.set(isElsewhere);
      }),
    [],
  );
  const answer = useCallback((isYes: boolean) => {
    if (!resolver.current) return;
    resolver.current(isYes);
    resolver.current = null;
    setQuestion(null);
    isAskedAboutElsewhere.set(false);
  }, []);
  // A screen that closes with its question open would block every later start.
  useEffect(() => () => answer(false), [answer]);
  return { question, ask, answer };
}
