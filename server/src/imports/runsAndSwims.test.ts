/*
 * Checks readPlan from the raw text to the finished program, with one row for each way of writing
 * a plan. The program is folded into short strings from the inside out: sets into an entry,
 * entries into a day with " + ", days into a week with " | ". The rows then compare one string per
 * week, so a missing or surplus week fails as well as a wrong set. Whatever the strings leave out,
 * such as titles, descriptions and unread lines, is not checked here.
 */
import type { ImportedDay, ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { expect, test } from 'vitest';
import { getCatalogue } from '../exercises/catalogue.ts';
import { createNameCheck, USUAL_READING } from './importedWorkout.ts';
import { readPlan } from './readPlan.ts';

/**
 * Built once from the whole catalogue and shared by all rows.
 */
const isExercise = createNameCheck([...getCatalogue().values()]);

/** "run 300s, 8x60s/90, 5km": equal sets that follow each other are told once, and rests behind a stroke. */
function tellEntry({ exerciseName, exerciseData }: ImportedEntry): string {
  // An entry without data gives no sets, and then only its name and a space are told.
  const sets = (exerciseData ?? []).map(({ setMeasurements }) => {
    // Rest is taken out first because it is written behind the stroke and not among the aims.
    const rest = setMeasurements?.find(({ measurementCode }) => measurementCode === 'REST');
    // Compares objects, so just the one rest found above is left out. Without a rest, `rest` is
    // undefined and all measurements stay.
    const aims = (setMeasurements ?? []).filter((one) => one !== rest);
    // Only times and distances carry a unit. Weights and repetitions are bare values in the order
    // of the data, so "Row 10 8" is 10 kg for 8 repetitions, and a wrong weight unit would not
    // show here. A distance without a unit is told in km.
    const told = aims.map(({ measurementCode: code, measurementValue: value, preferredUnit: unit }) =>
      code === 'DURATION'
        ? `${value}s`
        : code === 'DISTANCE'
          ? `${value}${unit?.toLowerCase() ?? 'km'}`
          : value,
    );
    // Asks whether there is a rest, not how long it is, so a rest of 0 would still be told as
    // "/0".
    return told.join(' ') + (rest ? `/${rest.measurementValue}` : '');
  });
  // Runs of equal sets, in the order in which they are done.
  const parts: { set: string; count: number }[] = [];
  for (const set of sets) {
    const last = parts.at(-1);
    // Only neighbours are counted together, so the warm-up and cool-down in "run 600s, 5x120s/120,
    // 600s" stay apart. Rest is part of the compared string, so a set with another rest starts a
    // new part. For the first set `last` is undefined and the other branch is taken.
    if (last?.set === set) last.count += 1;
    else parts.push({ set, count: 1 });
  }
  // A single set goes without its count: "Squat 5" is one set of five, "Squat 2x5" is two.
  return `${exerciseName} ${parts.map(({ set, count }) => (count > 1 ? `${count}x${set}` : set)).join(', ')}`;
}
/**
 * A day without entries is told as "-", which keeps the days behind it in their places.
 */
const tellDay = ({ workoutData }: ImportedDay) => (workoutData ?? []).map(tellEntry).join(' + ') || '-';

// Each row holds a text and one string per week. With weekdays the places count from Monday, so a
// plan for Tuesday begins with "-". Some numbers are worked out: in the 60 min ride the cool-down
// gets what is left, 3600 - 900 - 4 x (300 + 180) = 780 s, and 25 min of "run 9 / walk 1" is two
// rounds of 600 s and 300 s more of running. In the first row "2x120s" joins the last walk of one
// round to the first run of the next, as both last 120 s.
test.each([
  [
    'Week 1: 5 min walk, then 8 x (1 min run, 90 sec walk), 5 min walk\nWeek 2: 5 min walk, 2 x (2 min run, 1 min walk, 4 min run, 2 min walk), 5 min walk',
    ['walk 300s + run 8x60s/90, 300s', 'walk 300s + run 120s, 60s, 240s, 2x120s, 60s, 240s, 120s, 300s'],
  ],
  [
    'Semana 1: andar 5 min, 8 x 60 seg trote / 90 seg andando, andar 5 min\n2 días por semana',
    ['Walking 300s + Running 8x60s/90, 300s | Walking 300s + Running 8x60s/90, 300s'],
  ],
  [
    'Mon: 30 min easy\nWed: 10 min easy, 5 x 2 min hard / 2 min easy, 10 min easy\n\nWeek 2: same but add 15 min on Monday and do 6 x 3 min on Wednesday\nWeek 3: add 15 min on Monday again, Wednesday 5 km',
    [
      'run 1800s | - | run 600s, 5x120s/120, 600s',
      'run 2700s | - | run 600s, 6x180s/120, 600s',
      'run 3600s | - | run 5km',
    ],
  ],
  [
    'Lunes: 5 km\nMartes: igual\nMiércoles: bici 40 min\n\nLa semana que viene igual, pero el miércoles natación 1000 m',
    ['run 5km | run 5km | Stationary Bike 2400s', 'run 5km | run 5km | Swimming 1000m'],
  ],
  [
    'Mon: 6x400 m, 1 min rest\nTue: 5 km\nWeeks 2-3: repeat week 1 with one more rep on Monday',
    ['run 6x400m/60 | run 5km', 'run 7x400m/60 | run 5km', 'run 7x400m/60 | run 5km'],
  ],
  [
    'Mon: bike 40 min\nTue: bike 60 min\n3 weeks. Add 10 min on Tuesday every week.',
    ['bike 2400s | bike 3600s', 'bike 2400s | bike 4200s', 'bike 2400s | bike 4800s'],
  ],
  [
    'Ride 1: 4x4 min, 2 min easy\nRide 2: 60 min\n3 weeks. Each week ride 1 +1 block, ride 2 +5 min.',
    ['bike 4x240s/120 | bike 3600s', 'bike 5x240s/120 | bike 3900s', 'bike 6x240s/120 | bike 4200s'],
  ],
  ['Mon: long run\nTue: 5k easy\nLong run: wk1 10k, wk2 12k', ['run 10km | run 5km', 'run 12km | run 5km']],
  [
    'Monday\nAM: swim 1500 m\nPM: run 30 min\nTuesday: bike 75 + run 25',
    ['Swimming 1500m + run 1800s | bike 4500s + run 1500s'],
  ],
  [
    'Swim 1\n400 warm up\n4x50 kick, 15s rest\nSwim 2\n3 x {\n200 steady\n2 x 50 fast\n}\n400 easy (200 free, 200 choice)',
    ['Swimming 400m, 4x50m/15 | Swimming 200m, 2x50m, 200m, 2x50m, 200m, 2x50m, 2x200m'],
  ],
  [
    'Mon: 60 min bike: 15 min easy, 4 x 5 min with 3 min easy between, cool down with whatever is left\nTue: bike 75 min, 4 x 8 min hard',
    ['bike 900s, 4x300s/180, 780s | bike 4500s'],
  ],
  [
    '| Day | Workout | Details |\n|---|---|---|\n| Monday | Intervals | 10 min easy, 6x400m @ 5k pace |\n| Tuesday | Easy run | 5 km |\n\n90 sec jog between all intervals',
    ['run 600s, 6x400m/90 | run 5km'],
  ],
  [
    'Run 2 min, walk 1 min, 7 times\n\nNext week same thing but run 3 min\nWeek 3: same but 8 times',
    ['Run 7x120s + walk 7x60s', 'Run 7x180s + walk 7x60s', 'Run 8x180s + walk 8x60s'],
  ],
  [
    'Monday: bike 10 min, deadlift 1x5\nTuesday: same but squat instead of deadlift',
    ['bike 600s + deadlift 5 | bike 600s + squat 5'],
  ],
  [
    'Weeks 1-2\nSquat 1x8\nWeeks 3-4\nBench 1x5\n\nRest 60 seconds in the first block, 90 seconds in the second',
    ['Squat 8/60', 'Squat 8/60', 'Bench 5/90', 'Bench 5/90'],
  ],
  [
    'Mon A, Tue B, Wed A. Next week start with B.\n\nA: run 5 km\nB: run 30 min',
    ['run 5km | run 1800s | run 5km', 'run 1800s | run 5km | run 1800s'],
  ],
  [
    'Monday and Wednesday\nSquat 1x5\nRow 1x8\n\nOn the other days walk for 20 minutes, Sunday off.',
    ['Squat 5 + Row 8 | walk 1200s | Squat 5 + Row 8 | walk 1200s | walk 1200s | walk 1200s'],
  ],
  ['Push A\nBench 1x5\n\nLegs\nSquat 1x5\n\nPush A on Monday, legs on Tuesday', ['Bench 5 | Squat 5']],
  [
    'Plank 1x45s rest 60s\nRow 1x8, 10 kg\n\nFrom the third week on, 12 kg',
    ['Plank 45s/60 + Row 10 8', 'Plank 45s/60 + Row 10 8', 'Plank 45s/60 + Row 12 8'],
  ],
  [
    'Row 1x8\nGlute bridge 1x10\n\nAfter 1 week go up to 2 sets, and walk 20 min',
    ['Row 8 + Glute bridge 10', 'Row 2x8 + Glute bridge 2x10 + walk 1200s'],
  ],
  [
    'Remo 1x8, 1 kg\nGiros de muñeca 1x15\n\nA partir de la segunda semana pase a 1,5 kg.\nA partir de la segunda semana haga los giros con una botella.',
    ['Dumbbell Row 1 8 + Giros de muñeca 15', 'Dumbbell Row 1.5 8 + Giros de muñeca 15'],
  ],
  [
    '2 weeks\nTue: 20 min recovery\nSat: long 7k, add 1k every week',
    ['- | run 1200s | - | - | - | run 7km', '- | run 1200s | - | - | - | run 8km'],
  ],
  [
    'Daily\nPlank 1x30s\n\nTwice a week\nSquat 1x8',
    ['Plank 30s + Squat 8 | Plank 30s | Plank 30s | Plank 30s + Squat 8 | Plank 30s | Plank 30s | Plank 30s'],
  ],
  [
    'Squat 1x8\nRow 1x8\n\nFirst week 2 sets, then 3 for another 2 weeks',
    ['Squat 2x8 + Row 2x8', 'Squat 3x8 + Row 3x8', 'Squat 3x8 + Row 3x8'],
  ],
  [
    '3 weeks\nMon: easy run 5k\nTue: long run 10k\n\nAdd 1k to the long run every week, except week 3, when it is back to 8k.',
    ['run 5km | run 10km', 'run 5km | run 11km', 'run 5km | run 8km'],
  ],
  [
    'Swim A\n200 easy\n4x50 fast\n2x100 pull\n\nSwim B\n3x200 steady\n\nWeek 2: 6x50 in A, 4x200 in B',
    ['Swimming 200m, 4x50m, 2x100m | Swimming 3x200m', 'Swimming 200m, 6x50m, 2x100m | Swimming 4x200m'],
  ],
  [
    'Mon: run 20 min, then 2 rounds of 10 push-ups, 15 sit-ups\nTue: run 25 min, then 3 rounds of the same',
    ['run 1200s + push-ups 2x10 + sit-ups 2x15 | run 1500s + push-ups 3x10 + sit-ups 3x15'],
  ],
  [
    '1. Squat 1x5\n2. Bench 1x8\n\nRest 3 min on no. 1, the rest 90 sec.\nWeek 2 add another set.',
    ['Squat 5/180 + Bench 8/90', 'Squat 2x5/180 + Bench 2x8/90'],
  ],
  [
    'Week 9\nTue 5km\nThu 8km with 4km fast\nWeek 10\nTue 6km\nWeek 11\nSame as week 9 but Thursday is 10km',
    ['- | run 5km | - | run 8km', '- | run 6km', '- | run 5km | - | run 10km'],
  ],
  [
    '| Día | Sem 1 | Sem 2 |\n| Lunes | 1h suave | 45 min suave |\n| Martes | 3x8 min, rec 4 min | 4x8 min, rec 4 min |',
    ['run 3600s | run 3x480s/240', 'run 2700s | run 4x480s/240'],
  ],
  [
    '2 weeks\nMon: Swim 1000m\nTue: Run 30 min\nWed: Bike 60 min\n\nEach week add 100m to the swim, 5 min to the run and 10 min to the bike.',
    ['Swimming 1000m | Run 1800s | Bike 3600s', 'Swimming 1100m | Run 2100s | Bike 4200s'],
  ],
  [
    'Once a week, 30 min\n5 min walk\n2 rounds of:\n- 12 squats\n- 10 dips\nFrom week 2, 3 rounds.',
    ['walk 300s + squats 2x12 + dips 2x10', 'walk 300s + squats 3x12 + dips 3x10'],
  ],
  [
    'Mon - bike 40 min\nTue - 2 hours\nDo this for two weeks then have an easy week with half the time.',
    ['bike 2400s | bike 7200s', 'bike 2400s | bike 7200s', 'bike 1200s | bike 3600s'],
  ],
  [
    'Week 1: 3 x 20 min (run 4 / walk 1)\nWeek 2: 2 x 25 min (run 9 / walk 1), 1 x 40 min',
    [
      'run 4x240s + walk 4x60s | run 4x240s + walk 4x60s | run 4x240s + walk 4x60s',
      'run 2x540s, 300s + walk 2x60s | run 2x540s, 300s + walk 2x60s | run 4x540s + walk 4x60s',
    ],
  ],
  [
    'Rides\nTue: 2x20 min @ 90% (wk 1), 2x25 @ 90% (wk 2). 5 min easy between\nWed: 2 hr, +15 min each week\nThu: 1 hr, wk 2 off',
    ['- | bike 2x1200s/300 | bike 7200s | bike 3600s', '- | bike 2x1500s/300 | bike 8100s'],
  ],
  [
    'Mon: 1h - 2 sets of 8 x 40s @ 320W / 20s easy, 6 min between sets\nTue: bike 30 min',
    ['bike 3600s | bike 1800s'],
  ],
  [
    '2 rounds:\n10 squats\n200 m run\nRest 1 min between rounds\nCool down: 5 min walk',
    ['squats 2x10 + run 2x200m/60, 300s'],
  ],
  [
    'Week 1\nMon: run 5 km\nTue: 6x400 m, 1 min rest\nWeek 2\nMon: same\nTue: same but 8x400 m',
    ['run 5km | run 6x400m/60', 'run 5km | run 8x400m/60'],
  ],
  [
    'Week 1: 2 runs. 5 min walk, then 3 x 5 min run with 2 min walk between, 5 min walk\n\nMondays and Tuesdays, meet at the car park.',
    ['walk 300s + run 3x300s/120, 300s | walk 300s + run 3x300s/120, 300s'],
  ],
  [
    'Mon: circuit\nTue: run 5 km\nWed: circuit\n\nCircuit (3 rounds):\n10 squats\n12 press ups',
    ['squats 3x10 + press ups 3x12 | run 5km | squats 3x10 + press ups 3x12'],
  ],
  [
    'Week\tRun 1 (Mon)\tRun 2 (Tue)\n1\t20 min run\t5 km run\n2\t25 min run\t6 km run',
    ['run 1200s | run 5km', 'run 1500s | run 6km'],
  ],
  [
    'Mon - bike 90 min easy straight into 15 min run\nTue - 20 min: 1 min run / 3 min walk',
    ['bike 5400s + run 900s | run 5x60s + walk 5x180s'],
  ],
  [
    'Monday\nSquat 3x8, press ups 3x8, back to back with 60 secs between rounds\n\nTuesday\nDeadlift 3x8, pulldown 3x10, same idea',
    ['Squat 3x8 + press ups 3x8/60 | Deadlift 3x8 + pulldown 3x10/60'],
  ],
])('“%s” is done so', (text, expected) => {
  // Kilograms are set here so that the rows do not hang on the usual unit. The last two arguments
  // are left out, so readPlan marks the text and looks for unheard lines by itself, as it does for
  // any caller who passes only the text.
  const { programWeeks } = readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, isExercise);
  // Empty days at the end of a week are cut off, so a plan for Monday and Tuesday is written with
  // two places and not seven. Empty days before or between sessions stay, since they show which
  // weekday a session fell on. The pattern needs a " | " in front, so a week with nothing in it
  // still leaves one "-".
  expect(
    programWeeks.map(({ workoutProgramDays }) =>
      (workoutProgramDays ?? [])
        .map(tellDay)
        .join(' | ')
        .replace(/(?: \| -)+$/, ''),
    ),
  ).toEqual(expected);
});
