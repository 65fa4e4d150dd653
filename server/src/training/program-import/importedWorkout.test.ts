import { expect, test } from 'vitest';
import { getCatalogue } from '../exercises/catalogue.ts';
import { createNameCheck, namedWithoutGear, USUAL_READING } from './importedWorkout.ts';
import { readPlan } from './readPlan.ts';

const isExercise = createNameCheck([...getCatalogue().values()]);

test.each([
  [
    'Lunchtime burner #noequipment\n3 rounds:\n10 reverse lunges\n10 push-ups',
    'Bodyweight reverse lunges, push-ups',
  ],
  [
    'All you need is a pair of dumbbells.\nBent-over row 3x10\nFront squat 3x12',
    'Dumbbell Bent-over row, Dumbbell Front squat',
  ],
  [
    'KB only today\nClean and press 3x5 16kg\nDeadlift 3x10 24kg',
    'Kettlebell Clean and press, Kettlebell Deadlift',
  ],
  [
    'Swings 5x10 24kg\nGoblet squats 3x8\nTurkish get-ups 2x5\nRows 3x8 24kg',
    'Swings, Goblet squats, Turkish get-ups, Kettlebell Rows',
  ],
  [
    'Push-ups 3x10\nPlank 3x30s\nGlute bridges 3x15\nWalking lunges 3x10',
    'Push-ups, Plank, Glute bridges, Bodyweight Walking lunges',
  ],
  ['En casa con mancuernas\nPeso muerto 3x10\nSentadillas 3x12', 'Dumbbell Deadlift, Dumbbell Squat'],
  [
    'One kettlebell, 16 kg\nRDL 3x10\nSquat 3x8\nReverse lunge 3x8',
    'Kettlebell Romanian Deadlift, Goblet squat, Goblet reverse lunge',
  ],
  ['Resistance bands only\nRows 3x15\nLat pulldown 3x12', 'Resistance Band Rows, Resistance band pulldown'],
  ['Machines only today\nShoulder press 3x10\nLeg press 3x10', 'Machine Shoulder press, Leg press'],
  ['Remo con kettlebell 3x10\nCurl de bíceps con goma 3x12', 'kettlebell Row, Resistance band curl'],
  [
    'Press banca inclinado con mancuernas 3x10\nRemo a una mano con mancuerna 3x10\nPájaros en máquina 3x12',
    'Incline Dumbbell Bench Press, Dumbbell Row, Reverse Pec Deck',
  ],
  ['Barbell and rack only\nRow 3x5\nCurls 3x10', 'Barbell Row, Barbell Curls'],
  ['2 rounds:\n10 lunges\n8 kettlebell swings', 'Bodyweight lunges, kettlebell swings'],
  ['Bench 3x5 60 kg\nOverhead press 3x10 6 kg', 'Bench, Dumbbell Shoulder Press'],
  ['Chest press 3x12\nLeg press 3x12\nRow 3x12', 'Chest press, Leg press, Seated Cable Row'],
  ['Squat 3x8 60kg\nBench 3x8 45kg\nRemo 3x8 30kg', 'Squat, Bench, Barbell Row'],
  ['Bike 90 min in the hills\nSquat 3x5', 'Cycling, Squat'],
  ['Hip thrust 4x10\nPeso muerto 3x8\nZancadas 3x10', 'Hip thrust, Barbell Deadlift, Lunge'],
  ['Squat 3x5\nTreadmill 20 min, incline 6, speed 5', 'Squat, Treadmill Walking'],
  [
    'Squat 3x8 60kg\nBench 3x8 45kg\nDeadlift 3x5 80kg\nStep ups 3x10 each leg',
    'Squat, Bench, Deadlift, Bodyweight Step-Up',
  ],
  [
    'Leg press 2x15 35kg\nLeg curl 2x15 15kg\nChest press 2x15 10kg\nShoulder press 2x15 5kg',
    'Leg press, Leg curl, Chest press, Machine Shoulder Press',
  ],
  // Who lifts that much, or works at machines, has a barbell.
  ['At home with dumbbells\nRow 3x10 20kg\nSquat 3x5 100kg', 'Row, Squat'],
  ['Warm up with light dumbbells\nSquat 3x5\nLeg press 3x10', 'Squat, Leg press'],
  ['Deadlift 1x5\nChins 3x8\nIf the rack is busy use dumbbells.', 'Deadlift, Chins'],
  ['DB bench 3x10\nDB RDL 3x10\nFront squat 4x8', 'DB bench, DB RDL, Front squat'],
])('what is there in “%s” tells that %s are meant', (text, expected) => {
  const program = readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, isExercise);
  const [day] = namedWithoutGear(program, text).programWeeks[0]?.workoutProgramDays ?? [];
  expect(day?.workoutData?.map(({ exerciseName }) => exerciseName).join(', ')).toBe(expected);
});

test('a day at home is done with what is there', () => {
  const text =
    'Monday (gym)\nSquat 4x6\nBench 4x6\n\nThursday (at home, no weights)\nSquats 3x20\nLunges 3x12';
  const program = readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, isExercise);
  const days = namedWithoutGear(program, text).programWeeks[0]?.workoutProgramDays ?? [];
  const names = days.flatMap(({ workoutData }) =>
    (workoutData ?? []).map(({ exerciseName }) => exerciseName),
  );
  expect(names).toEqual(['Squat', 'Bench', 'Bodyweight Squats', 'Bodyweight Lunges']);
});

test('what a plan says beside its days and rules isn’t lost', () => {
  const text = 'Tuesday\nRun 5 km\n\nTuesdays we meet at the track behind the school.';
  const { programDescription } = readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, isExercise);
  expect(programDescription).toContain('at the track behind the school');
});
