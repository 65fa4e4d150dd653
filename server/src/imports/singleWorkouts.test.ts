import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { expect, test } from 'vitest';
import { getCatalogue } from '../exercises/catalogue.ts';
import { createNameCheck, USUAL_READING } from './importedWorkout.ts';
import { readPlan } from './readPlan.ts';

const isExercise = createNameCheck([...getCatalogue().values()]);

/** "2x 60 KG 5, rest 90" */
function tellSets({ exerciseData }: ImportedEntry): string {
  const sets = (exerciseData ?? []).map(({ setMeasurements }) =>
    (setMeasurements ?? [])
      .map(({ measurementCode: code, measurementValue: value, preferredUnit: unit }) =>
        code === 'REST' ? `rest ${value}` : `${value}${unit ?? (code === 'DURATION' ? ' s' : '')}`,
      )
      .join(' '),
  );
  return [...new Set(sets)].map((set) => `${sets.filter((one) => one === set).length}x ${set}`).join(', ');
}

test.each([
  [
    "Pista:\ncalentamiento 3 km\n3x400 a 1:35 rec 1'\n5' de descanso\n2x1000 a 4:10-4:20 rec 2'\nenfriar 2 km",
    ['run: 1x 3, 2x 400M rest 60, 1x 400M rest 300, 2x 1000M rest 120, 1x 2'],
  ],
  [
    'Track\nWarm up: 2 km easy + 4 strides of 80m\n6 x 1000m in 4:05, 90 sec standing rest\n5 min walk / easy jog\n4 x 200m in 40 sec',
    ['run: 1x 2, 4x 80M, 6x 1000M rest 90, 1x 300 s, 4x 200M'],
  ],
  ['AMRAP (12 mins)\n5 burpees', ['AMRAP 12 min > burpees: 1x 5']],
  [
    'No gym? No problem. Set a timer for 15 min and do as many rounds as you can of:\n- 5 burpees',
    ['AMRAP 15 min > burpees: 1x 5'],
  ],
  [
    'En 10 minutos, todas las rondas que puedas de 5 burpees y 10 dominadas',
    ['AMRAP 10 min > burpees: 1x 5', 'AMRAP 10 min > Pull-Up: 1x 10'],
  ],
])('the workout “%s” asks for %j', (text, expected) => {
  const { programWeeks } = readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, isExercise);
  const entries = programWeeks[0]?.workoutProgramDays?.flatMap(({ workoutData }) => workoutData ?? []);
  const told = entries?.map(
    (entry) =>
      `${entry.exerciseGroupName ? `${entry.exerciseGroupName} > ` : ''}${entry.exerciseName}: ${tellSets(entry)}`,
  );
  expect(told).toEqual(expected);
});
