/*
 * Sends a description to the server through trigger and turns the answer into state for the
 * screen. generate checks the input, builds the request and waits; take then reads the answer as a
 * hidden mode or as a workout, and describeFailure puts a failure into words. error and result are
 * separate: a new attempt clears the error at once, while the earlier result stays until an
 * outcome replaces or removes it.
 */
import type { Once } from '@corvanta/shared/src/api/client';
import { phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { resolveWorkoutGenerationSummary } from '@corvanta/shared/src/training/generation/workoutGenerationSummary';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type {
  GenerationAttachment,
  GenerationRequest,
} from '@corvanta/shared/src/training/generation/GeneratedWorkout';
import {
  describeGenerationFailure,
  getOutputSummaryFromGenerateResult,
  getWorkoutFromGenerateResult,
  getWorkoutIdFromGenerateResult,
} from '@corvanta/shared/src/training/generation/generationAnswer';
import { useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { isOnline } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { celebratePoopUnlock } from '#/shell/visibility/poopUnlock';
import { hiddenModes } from './hiddenModes';

export interface GenerationOptions {
  /** Asks the server. */
  trigger: (request: GenerationRequest, once: Once) => Promise<unknown>;
  /** The workout to be changed. */
  sourceWorkoutId?: string | undefined;
  /**
   * Goes along for a new workout only; while editing it is left out of the request.
   */
  workoutType?: string | undefined;
  /**
   * Told true before the request and false after it, but not for quiet calls or for input that is
   * turned down beforehand.
   */
  onGeneratingChange?: ((isGenerating: boolean) => void) | undefined;
  /**
   * Makes written text a must, even with images, and decides between the wordings for a change and
   * for a new workout.
   */
  isEditing: boolean;
}

/**
 * What take stores once an answer holds both a workout and its id. The summary is already
 * translated.
 */
export interface GenerationResult {
  workout: Workout;
  workoutId: string;
  summary: string;
}

const FAILED = phrase('Failed to generate workout');

/** Has a workout made from a description, one at a time. */
export function useWorkoutGeneration(options: GenerationOptions) {
  const { t } = useLocalization();
  const { guard, isBusy: isGenerating } = useSubmitGuard();
  const [error, setError] = useState<string | null>(null);
  const [result, setResult] = useState<GenerationResult | null>(null);
  const { trigger, sourceWorkoutId, workoutType, onGeneratingChange, isEditing } = options;

  // Goes from the particular to the general: first the two known cases, then the text that came
  // with the failure, and last a sentence of our own that depends on whether the device is online.
  const describeFailure = (failure: unknown): string => {
    const { error: body, statusText } = toRecord(failure);
    const words = typeof statusText === 'string' ? statusText : undefined;
    const described = describeGenerationFailure(getFailureStatus(failure), body, words);
    if (described === 'inProgress') {
      return t('A workout is already being generated. Please wait for it to finish.');
    }
    if (described === 'dailyLimit') return t('Daily limit reached: try again tomorrow!');
    if (described.text) return t(phraseFromData(described.text));
    return t(isOnline() ? FAILED : phrase('This needs a connection. Please try again.'));
  };

  /** Whether the description has done its work and can go. */
  const take = (answer: unknown): boolean => {
    const { readRawMode, readMode, activate } = hiddenModes.get();
    // Hidden modes are looked for before a workout. With the default readers of the slot both give
    // null, and the answer is read as a workout.
    const mode = readMode(answer);
    if (readRawMode(answer) === 'poop') celebratePoopUnlock(true);
    else if (mode) activate(mode);
    else {
      const workout = getWorkoutFromGenerateResult(answer);
      const workoutId = getWorkoutIdFromGenerateResult(answer, workout);
      // A request can succeed and still bring no usable workout. An earlier result then stays on
      // screen beside the error.
      if (!workout || !workoutId) {
        setError(t(FAILED));
        return false;
      }
      const summary = t(
        resolveWorkoutGenerationSummary(
          getOutputSummaryFromGenerateResult(answer),
          workout,
          isEditing ? 'updated' : 'generated',
        ),
      );
      // False although all went well: the return value tells whether to empty the description, and
      // after a workout it is kept.
      setResult({ workout, workoutId, summary });
      return false;
    }
    // A hidden mode takes the place of a workout, so an earlier one must not remain.
    setResult(null);
    return true;
  };

  /** Resolves to whether the description opened a hidden mode, and should be emptied. */
  const generate = (
    prompt: string,
    isQuiet = false,
    muscleGroupCodes: readonly string[] = [],
    images: readonly GenerationAttachment[] = [],
  ) =>
    guard(async (once) => {
      const written = prompt.trim();
      // Spaces alone count as nothing. With one image and the text '  ', a new workout goes ahead
      // on the fallback prompt below, while an edit stops here with an error.
      if (!written && (isEditing || images.length === 0)) {
        setError(
          isEditing
            ? t('Describe what you want to change.')
            : t('Describe the workout you want, or attach a workout image or PDF.'),
        );
        return false;
      }
      setError(null);
      // Quiet calls leave out this callback alone; error, result and isGenerating change as usual.
      if (!isQuiet) onGeneratingChange?.(true);
      try {
        // Fields without a value are left out altogether and not sent empty: spreading undefined
        // or false adds nothing.
        const request = {
          prompt: written || 'Generate a workout based on the attached image(s).',
          ...(sourceWorkoutId && { sourceWorkoutId }),
          ...(workoutType && !isEditing && { workoutType }),
          ...(muscleGroupCodes.length > 0 && { muscleGroupCodes }),
          ...(images.length > 0 && { images }),
        };
        const answer = await trigger(request, once);
        // Stands inside the try, so an error thrown while reading the answer is shown like a
        // failed request.
        return take(answer);
      } catch (failure) {
        setError(describeFailure(failure));
        // Whoever is in danger starts the workout before it no more either.
        if (toRecord(toRecord(failure).error).code === 'emergency') setResult(null);
        return false;
      } finally {
        // In finally, so that the true from above is taken back after success and failure alike.
        if (!isQuiet) onGeneratingChange?.(false);
      }
    });

  return { generate, isGenerating, error, result };
}
