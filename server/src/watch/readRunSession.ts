/*
 * Checks the body of a request and builds a run session from it field by field, so fields it
 * doesn't know are left behind. The first value that doesn't fit throws and ends the whole
 * reading.
 */
import { garminRunStepInputIntensityEnum } from '@corvanta/shared/src/api/valueSets/garminRunStepInputIntensityEnum.generated';
import { garminRunStepInputTypeEnum } from '@corvanta/shared/src/api/valueSets/garminRunStepInputTypeEnum.generated';
import type {
  GarminPlainRunStep,
  GarminRunSession,
  GarminRunStep,
} from '@corvanta/shared/src/health/GarminSend';
import { badInput, readChoice, readCount, readDay, readList, readRecord, readText } from '../api/input.ts';

const TYPES = Object.values(garminRunStepInputTypeEnum);
const INTENSITIES = Object.values(garminRunStepInputIntensityEnum);

export const readRunSession = (body: Record<string, unknown>): GarminRunSession => ({
  sessionId: readText(body, 'sessionId'),
  title: readText(body, 'title'),
  date: readDay(body, 'date'),
  steps: readList(body, 'steps').map(readRecord).map(readStep),
});

/** A repeat holds plain steps only. */
function readStep(step: Record<string, unknown>): GarminRunStep {
  // `readChoice` has refused unknown types by now, so what is not a step is read as a repeat.
  if (readChoice(step, 'type', TYPES) === 'step') return readPlainStep(step);
  return {
    type: 'repeat',
    repetitions: readCount(step, 'repetitions'),
    steps: readList(step, 'steps').map(readRecord).map(readPlainStep),
  };
}

function readPlainStep(step: Record<string, unknown>): GarminPlainRunStep {
  // The steps of a repeat come here without passing `readStep`, so the type is checked once more.
  // This is where a repeat within a repeat is refused.
  return {
    type: readChoice(step, 'type', ['step']),
    intensity: readChoice(step, 'intensity', INTENSITIES),
    label: readText(step, 'label'),
    durationSeconds: readCount(step, 'durationSeconds'),
    ...readRange(step, 'heartRate'),
    ...readRange(step, 'paceSecondsPerKm'),
  };
}

function readRange<Name extends string>(step: Record<string, unknown>, name: Name) {
  // An empty object adds no key when it is spread into the step, so a missing range and a null one
  // give the same content.
  if (step[name] === undefined || step[name] === null) return {};
  const { min, max } = readRecord(step[name]);
  // Equal ends are allowed: 140 to 140 passes, while 0 to 150 and 160 to 140 are refused. The
  // negated form also catches NaN, for which every comparison is false.
  if (typeof min !== 'number' || typeof max !== 'number' || !(min > 0 && min <= max)) {
    throw badInput(name, 'must be a range');
  }
  return { [name]: { min, max } } as Record<Name, { min: number; max: number }>;
}
