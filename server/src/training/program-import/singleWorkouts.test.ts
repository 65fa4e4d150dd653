/*
 * Runs whole workouts, in English and Spanish, through readPlan and compares the outcome with
 * short lines that a person can read. Each row of the large table holds a text and one expected
 * line for each entry: the group's name and “ > ” where there is one, then the exercise, then its
 * sets as tellSets writes them. The rows share one name check made from the catalogue, and all are
 * read with kilograms as the unit to fall back on. The small table at the end looks only at the
 * title that a heading gives to the program.
 */
import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { expect, test } from 'vitest';
import { getCatalogue } from '../exercises/catalogue.ts';
import { createNameCheck, USUAL_READING } from './importedWorkout.ts';
import { readPlan } from './readPlan.ts';

/**
 * Made once while the tests load and handed to readPlan for every row. readPlan uses it when it
 * mends marks, reads facts and composes weeks, so a change to the catalogue can change what counts
 * as an exercise in rows that have nothing else to do with that change.
 */
const isExercise = createNameCheck([...getCatalogue().values()]);

/** "2x 60 KG 5, rest 90" */
function tellSets({ exerciseData }: ImportedEntry): string {
  // Makes one string for each set, with its measurements in the order in which the program holds
  // them: a weight of 60 in KG, 5 repetitions and a REST of 90 become “60KG 5 rest 90”. A value
  // without a unit stands bare unless it is a DURATION, which gets “ s”. That is why “8km steady”
  // is expected as “1x 8”, just like eight repetitions, and why an RPE of 8 is a mere “8” after
  // “240 s”. A set without measurements becomes an empty string but still counts as a set, and
  // missing exerciseData counts as no sets.
  const sets = (exerciseData ?? []).map(({ setMeasurements }) =>
    (setMeasurements ?? [])
      .map(({ measurementCode: code, measurementValue: value, preferredUnit: unit }) =>
        code === 'REST' ? `rest ${value}` : `${value}${unit ?? (code === 'DURATION' ? ' s' : '')}`,
      )
      .join(' '),
  );
  // Counts equal strings and lists each of them once, where it first appears. Equal sets are
  // joined even if others stand between them: “Jog 1 mile, walk 1/4 mile, jog 1 mile” makes the
  // strings “1MI”, “0.25MI” and “1MI”, and so “2x 1MI, 1x 0.25MI”. The line tells how many sets of
  // a kind there are, but not where the later ones stand. A different rest is enough to keep sets
  // apart: of three 400 m runs with a longer break after the last, two are “400M rest 60” and one
  // is “400M rest 300”.
  return [...new Set(sets)].map((set) => `${sets.filter((one) => one === set).length}x ${set}`).join(', ');
}

// Expected lines follow the order of the program, which isn't always that of the text: a warm-up
// mentioned last comes first. Rounds are written out as sets, and the rest after a round stands
// with its last exercise. So 2 rounds of burpees and dips, 40 s each with 20 s between them and 1
// min after each round, are “2x 40 s rest 20” and “2x 40 s rest 60”. An AMRAP has no number of
// rounds and lists each exercise with one set, whereas a timer of 6 minutes over two alternating
// minutes gives 6 / 2 = 3 sets of each.
test.each([
  [
    'Seated twist, 5 breaths\nRow workout: 4 x 500m, 2 min rest',
    ['Seated twist: 1x 5', 'rowing machine: 4x 500M rest 120'],
  ],
  [
    '1 min squats\n1 min plank\n1 min rest\nThen the whole thing again',
    ['2 rounds > squats: 2x 60 s', '2 rounds > plank: 2x 60 s rest 60'],
  ],
  [
    '5 rounds for time\n5 pull-ups (ring rows if needed)\n10 burpees',
    ['5 rounds for time > pull-ups: 5x 5', '5 rounds for time > burpees: 5x 10'],
  ],
  [
    'Squats - warm up then 100kg for 4 sets of 6\nRows 2 warm up sets, then 60kg 3x10',
    ['Squats: 4x 100KG 6', 'Barbell row: 2x , 3x 60KG 10'],
  ],
  [
    'Hills tonight\n10 min easy, 6 x 45 sec hard uphill, walk back down (takes about 90 sec), 10 min easy home',
    ['run: 2x 600 s, 6x 45 s rest 90'],
  ],
  [
    "Pista:\ncalentamiento 3 km\n3x400 a 1:35 rec 1'\n5' de descanso\n2x1000 a 4:10-4:20 rec 2'\nenfriar 2 km",
    ['run: 1x 3, 2x 400M rest 60, 1x 400M rest 300, 2x 1000M rest 120, 1x 2'],
  ],
  [
    'Track\nWarm up: 2 km easy + 4 strides of 80m\n6 x 1000m in 4:05, 90 sec standing rest\n5 min walk / easy jog\n4 x 200m in 40 sec',
    ['run: 1x 2, 4x 80M, 6x 1000M rest 90, 1x 300 s, 4x 200M'],
  ],
  [
    '20 on 10 off, 8 rounds each:\nSquats\nPush ups\n1 min between exercises',
    ['Squats: 7x 20 s rest 10, 1x 20 s rest 60', 'Push ups: 7x 20 s rest 10, 1x 20 s rest 60'],
  ],
  [
    'treadmill 10 mins, db row 3x12, db rdl 3x12, all with the 12s, then plank 1 min',
    ['treadmill: 1x 600 s', 'db row: 3x 12KG 12', 'db rdl: 3x 12KG 12', 'plank: 1x 60 s'],
  ],
  [
    'Calentamiento: 3 min saltar a la comba\nCircuito x4\n- 15 flexiones\n- 10 burpees',
    ['Calentamiento > Jump Rope: 1x 180 s', 'Circuito > Push-Up: 4x 15', 'Circuito > burpees: 4x 10'],
  ],
  [
    '5 rounds of 3 min on the bag with 1 min rest, 3x20 sit ups, 3x15 press ups and stretch',
    ['5 rounds > bag: 5x 180 s rest 60', 'sit ups: 3x 20', 'press ups: 3x 15', 'Stretching: 1x '],
  ],
  [
    '3 x 15 heel drops with a straight knee and 3 x 12 with a bent knee',
    ['heel drops with a straight knee: 3x 15', 'heel drops with a bent knee: 3x 12'],
  ],
  [
    'Pool tonight\nWarm up 300\nDrill 6 x 50 single arm, 15s rest\nPull 4 x 100 with paddles, 20s rest',
    ['Swimming: 1x 300M, 6x 50M rest 15, 4x 100M rest 20'],
  ],
  [
    'Burpees\nDips\n\n40 s of each with no break, then rest 1 min and start again. 4 rounds.',
    ['4 rounds > Burpees: 4x 40 s', '4 rounds > Dips: 4x 40 s rest 60'],
  ],
  [
    '40 segundos de trabajo, 20 de descanso. 4 vueltas:\n\nFondos\nPlancha\n\n20 minutitos y listo.',
    ['4 vueltas > Dip: 4x 40 s rest 20', '4 vueltas > Plank: 4x 40 s rest 20'],
  ],
  [
    'Bench 2x8\nSuperset with rows 2x8\nRest 90 s after both\n\nLeg press 2x12\nLeg curl 2x12 (superset)\n\n2 min rest',
    [
      'Superset A > Bench: 2x 8',
      'Superset A > rows: 2x 8 rest 90',
      'Superset B > Leg press: 2x 12',
      'Superset B > Leg curl: 2x 12 rest 120',
    ],
  ],
  [
    '40 s work, 20 s rest\nBurpees\nDips\n\n2 rounds, 1 min rest after each round.\n\n5 min bike to finish',
    ['2 rounds > Burpees: 2x 40 s rest 20', '2 rounds > Dips: 2x 40 s rest 60', 'bike: 1x 300 s'],
  ],
  [
    'Set a timer for 6 minutes. In the first minute do 8 burpees, in the second minute 6 dips, then start over.',
    ['6 minutes > burpees: 3x 8', '6 minutes > dips: 3x 6'],
  ],
  [
    'Snatch complex: 1 snatch pull + 1 hang snatch\n2 sets @ 60%\nCurls 2x12, no rest\nDips 2x10\n1 min rest\nTabata push-ups',
    [
      'Superset A > snatch pull: 2x 60% 1',
      'Superset A > hang snatch: 2x 60% 1',
      'Superset B > Curls: 2x 12',
      'Superset B > Dips: 2x 10 rest 60',
      'Tabata > push-ups: 8x 20 s rest 10',
    ],
  ],
  [
    'Bench 2x8\nRows 2x8\nPress 2x10\nPull-ups 2x6\nDo them in pairs (bench with rows, press with pull-ups), 2 min between rounds',
    [
      'Superset A > Bench: 2x 8',
      'Superset A > Rows: 2x 8 rest 120',
      'Superset B > overhead press: 2x 10',
      'Superset B > Pull-ups: 2x 6 rest 120',
    ],
  ],
  [
    "1 min each: star jumps, press ups. 1 min rest. x3\nThat's the warm-up done!",
    ['3 rounds > star jumps: 3x 60 s', '3 rounds > press ups: 3x 60 s rest 60'],
  ],
  [
    'Squat 5x5 3 min rest, superset curls and dips 3x12\n\nBench 2x8\nsuperset\nCalf raise 2x15',
    [
      'Squat: 5x 5 rest 180',
      'Superset A > curls: 3x 12',
      'Superset A > dips: 3x 12',
      'Superset B > Bench: 2x 8',
      'Superset B > Calf raise: 2x 15',
    ],
  ],
  [
    "This week's circuit\n\n45 seconds on, 15 seconds off, 2 rounds\n\n1. Dips\n2. Curls\n3. Fast feet\n\nWarm up for 5 mins first, jog round the garden.",
    [
      'Warm-up > jog: 1x 300 s',
      '2 rounds > Dips: 2x 45 s rest 15',
      '2 rounds > Curls: 2x 45 s rest 15',
      '2 rounds > Fast feet: 2x 45 s rest 15',
    ],
  ],
  [
    'Pelvic floor squeezes, 10 x 5 seconds\n20 walking lunges with sandbag (10 kg)',
    ['Pelvic floor squeezes: 10x 5 s', 'walking lunges: 1x 10KG 20'],
  ],
  [
    'Rows 2x8\n\nA1. Curls 2x10\nA2. Dips 2x10\n\nRest: 2 min / 60 sec after supersets',
    ['Rows: 2x 8 rest 120', 'Superset A > Curls: 2x 10', 'Superset A > Dips: 2x 10 rest 60'],
  ],
  [
    '10 burpees\nPlank 20 s\n\n2 rounds, rest a minute between rounds. 5 min on the bike first to warm up',
    ['bike: 1x 300 s', '2 rounds > burpees: 2x 10', '2 rounds > Plank: 2x 20 s rest 60'],
  ],
  ['Dips and side planks, 2x10 of each (planks 30 secs a side)', ['Dips: 2x 10', 'side planks: 2x 30 s']],
  [
    'Supersets\nCurls 2x10 / dips 2x8\nBox jumps 3x5 @ 60cm',
    ['Superset A > Curls: 2x 10', 'Superset A > dips: 2x 8', 'Box jumps: 3x 5'],
  ],
  ["Rows 2x8 (I'm at 60 kg, start with 40)", ['Barbell row: 2x 40KG 8']],
  [
    'Superset: curls 2x12 + plank 30 sec\nSuperset: flyes 2x8 + kickbacks 2x8, 5 kg for both',
    [
      'Superset A > curls: 2x 12',
      'Superset A > plank: 2x 30 s',
      'Superset B > flyes: 2x 5KG 8',
      'Superset B > kickbacks: 2x 5KG 8',
    ],
  ],
  [
    'EMOM 2 min\n5 burpees\n\n5 min break\n\nAMRAP 5 min\n5 dips',
    ['EMOM 2 min > burpees: 1x 5, 1x 5 rest 300', 'AMRAP 5 min > dips: 1x 5'],
  ],
  ['Squats 2x10 or lunges 2x12, dips 2x8', ['Squats: 2x 10', 'dips: 2x 8']],
  [
    'Squat 2x8\n\nA1 Swings x 15\nA2 Push-ups x 10\n3 rounds, 1 min rest\n\nB1 Rows x 8\nB2 Dips x 8\n2 rounds\n\nCash out\n50 sit-ups',
    [
      'Squat: 2x 8',
      'Superset A > Swings: 3x 15',
      'Superset A > Push-ups: 3x 10 rest 60',
      'Superset B > Rows: 2x 8',
      'Superset B > Dips: 2x 8',
      'sit-ups: 1x 50',
    ],
  ],
  [
    'EMOM 9\nMin 1: 5 burpees\nMin 2: 10 squats, if that is too much do 8\nMin 3: rest',
    ['EMOM 9 > burpees: 3x 5', 'EMOM 9 > squats: 3x 10 rest 60'],
  ],
  [
    'Front squat\n5-5-3\n\nWOD\n10 min AMRAP with a partner, one works, one rests\n10 burpees\n200m run\n\nFinisher\n50 sit-ups',
    [
      'Front squat: 2x 5, 1x 3',
      'AMRAP 10 min (WOD) > burpees: 1x 10',
      'AMRAP 10 min (WOD) > run: 1x 200M',
      'sit-ups: 1x 50',
    ],
  ],
  [
    '2 rounds:\n40 sec swings\n20 sec rest\n40 sec squats\n1 min rest',
    ['2 rounds > swings: 2x 40 s rest 20', '2 rounds > squats: 2x 40 s rest 60'],
  ],
  [
    '1. Dips\n2. Curls\n40 secs on, 20 off\n3 times round with 2 mins in between, then a lap of the lake',
    ['3 rounds > Dips: 3x 40 s rest 20', '3 rounds > Curls: 3x 40 s rest 120', 'lap of the lake: 1x '],
  ],
  ['Squats x 15\nRows x 12\nThree rounds, on Monday', ['3 rounds > Squats: 3x 15', '3 rounds > Rows: 3x 12']],
  [
    'Mon: 10 press ups, 10 rows. Keep going round for 20 mins',
    ['AMRAP 20 min > press ups: 1x 10', 'AMRAP 20 min > rows: 1x 10'],
  ],
  [
    'Rows 2x12, curls 2x10, after that 15 min bike. Takes 30 minutes',
    ['Rows: 2x 12', 'curls: 2x 10', 'bike: 1x 900 s'],
  ],
  [
    'Warm up with 5 min on the rower, then do 2 sets of 8 on the front squat at 50 kg. Then 2x10 curls',
    ['Warm-up > rowing machine: 1x 300 s', 'front squat: 2x 50KG 8', 'curls: 2x 10'],
  ],
  ['Assault bike 20 sec flat out 10 sec off x3', ['Assault bike: 3x 20 s rest 10']],
  [
    'A1 Squat 2x8\nA2 Rows 2x8\n\nRest a minute after each one',
    ['Superset A > Squat: 2x 8 rest 60', 'Superset A > Rows: 2x 8 rest 60'],
  ],
  [
    'Do these after 10 min on the bike\n\nDips: 2 sets of 10\nPlank: 2 x 20 s',
    ['Warm-up > bike: 1x 600 s', 'Dips: 2x 10', 'Plank: 2x 20 s'],
  ],
  [
    'Track\nWarm up 10 min\n3 rounds of\n600 m hard\n2 min rest\n200 m hard\n4 min rest\n10 min easy',
    [
      'Warm-up > run: 1x 600 s',
      '3 rounds > running: 3x 600M rest 120',
      '3 rounds > jog: 3x 200M rest 240',
      'jogging: 1x 600 s',
    ],
  ],
  [
    '10 dips\n10 curls\nx3, 45 secs rest after each round\n\n10 burpees\n10 lunges\nx2, same rest\n\nCooldown 5 min bike',
    [
      '3 rounds > dips: 3x 10',
      '3 rounds > curls: 3x 10 rest 45',
      '2 rounds > burpees: 2x 10',
      '2 rounds > lunges: 2x 10 rest 45',
      'Cool-down > bike: 1x 300 s',
    ],
  ],
  [
    '10 squats\n10 lunges\nThen start again from the top. Three times in all.',
    ['3 rounds > squats: 3x 10', '3 rounds > lunges: 3x 10'],
  ],
  [
    '1. 10 dips\n2. 15 cal bike\n\n4 rounds took us about 35 min. then we did 3 min of planks to finish',
    ['4 rounds > dips: 4x 10', '4 rounds > bike: 4x 15', 'planks: 1x 180 s'],
  ],
  [
    '45 secs each, 15 secs to change\nsquats\nburpees\nthen a minute off\n3 times through, then 5 mins of plank',
    ['3 rounds > squats: 3x 45 s rest 15', '3 rounds > burpees: 3x 45 s rest 60', 'plank: 1x 300 s'],
  ],
  [
    '1) Deadlift 3x5\n2) Pull-ups 3x5\n3) 500m row as hard as you can, rest 3 min, do it again\n\nRest 3 min on 1, 2 min on 2.',
    ['Deadlift: 3x 5 rest 180', 'Pull-ups: 3x 5 rest 120', '2 rounds > rowing machine: 2x 500M rest 180'],
  ],
  [
    '500m run + 500m ski\n500m run + 25m sled push x2\n500m run + 50 wall balls',
    [
      'run: 1x 500M',
      'ski: 1x 500M',
      'running: 1x 500M',
      'sled push: 2x 25M',
      'jog: 1x 500M',
      'wall balls: 1x 50',
    ],
  ],
  [
    '10 min: 2 x 10 squats, 2 x 10 lunges\n4 min of battle ropes, 20 on 10 off',
    ['squats: 2x 10', 'lunges: 2x 10', 'battle ropes: 8x 20 s rest 10'],
  ],
  [
    '3 rounds of:\n12 swings\n9 dips\nCash out: 1 mile run',
    ['3 rounds > swings: 3x 12', '3 rounds > dips: 3x 9', 'run: 1x 1MI'],
  ],
  [
    'Squat 2x8, leg ext + leg curl superset 2x12, calves 2x15\n2 min rest on squats, 1 min between supersets, 30 sec on calves',
    [
      'Squat: 2x 8 rest 120',
      'Superset A > leg ext: 2x 12',
      'Superset A > leg curl: 2x 12 rest 60',
      'calves: 2x 15 rest 30',
    ],
  ],
  [
    'Flyes 2x12\n\nCat cow x 10\nClams x 12\n\nthen all over again but slower',
    ['Flyes: 2x 12', '2 rounds > Cat cow: 2x 10', '2 rounds > Clamshell: 2x 12'],
  ],
  [
    '20 min: 40s on 20s off, 4 rounds of 2 moves - squats, planks',
    ['4 rounds > squats: 4x 40 s rest 20', '4 rounds > planks: 4x 40 s rest 20'],
  ],
  [
    'Push/pull pairs - no rest in the pair, 90 sec after\nBench 2x8 / Row 2x8\nDips 2x12 / Curls 2x12',
    [
      'Superset A > Bench: 2x 8',
      'Superset A > Row: 2x 8 rest 90',
      'Superset B > Dips: 2x 12',
      'Superset B > Curls: 2x 12 rest 90',
    ],
  ],
  [
    'Upper body supersets - no rest between the two, 75 sec after each pair, 2 sets\nDips 8 + chin ups 8',
    ['Superset A > Dips: 2x 8', 'Superset A > chin ups: 2x 8 rest 75'],
  ],
  [
    'Rehab block - do twice through\n\nClams x 15\nBridges x 10',
    ['Rehab block - do twice through > Clamshell: 2x 15', 'Rehab block - do twice through > Bridges: 2x 10'],
  ],
  [
    'Squat 2x12\nDips 2x10\nCurls 2x15\nrest 90s for the first 2 and 1 min for the last 1',
    ['Squat: 2x 12 rest 90', 'Dips: 2x 10 rest 90', 'Curls: 2x 15 rest 60'],
  ],
  ['2 rounds\n8 pull-ups (or rows)\n5 dips', ['2 rounds > pull-ups or rows: 2x 8', '2 rounds > dips: 2x 5']],
  [
    'Warm up with 5 minutes on the bike or rower first.\nDips 2x8',
    ['Warm up > bike: 1x 300 s', 'Dips: 2x 8'],
  ],
  ['AMRAP (12 mins)\n5 burpees', ['AMRAP 12 min > burpees: 1x 5']],
  [
    '12 min: 10 burpees, 5 pull-ups, repeat',
    ['AMRAP 12 min > burpees: 1x 10', 'AMRAP 12 min > pull-ups: 1x 5'],
  ],
  [
    '40 s work / 20 s rest\n1. Burpees\n2. Plank\n3 rounds, 1 min rest between rounds\nStretch for 5 min',
    ['3 rounds > Burpees: 3x 40 s rest 20', '3 rounds > Plank: 3x 40 s rest 60', 'Stretching: 1x 300 s'],
  ],
  [
    'No gym? No problem. Set a timer for 15 min and do as many rounds as you can of:\n- 5 burpees',
    ['AMRAP 15 min > burpees: 1x 5'],
  ],
  [
    'En 10 minutos, todas las rondas que puedas de 5 burpees y 10 dominadas',
    ['AMRAP 10 min > burpees: 1x 5', 'AMRAP 10 min > Pull-Up: 1x 10'],
  ],
  [
    'AMRAP 14\n8 DB hang cleans 22.5/15\n6 box jumps 24/20"',
    ['AMRAP 14 min > DB hang cleans: 1x 22.5KG 8', 'AMRAP 14 min > box jumps: 1x 6'],
  ],
  [
    'Kettlebell only today, 16kg\n\nSwings 2x15\nPush-ups 2x10\nCarry 2x40 m, one bell. 60s rest',
    ['Swings: 2x 16KG 15 rest 60', 'Push-ups: 2x 10 rest 60', 'Carry: 2x 16KG 40M rest 60'],
  ],
  [
    'DB press 2x10 55s\nLateral raise 2x15 15s\nFront squat 2x3, every 2 min',
    ['DB press: 2x 55LB 10', 'Lateral raise: 2x 15LB 15', 'Front squat: 2x 3'],
  ],
  [
    'Front squat 5-3-1\nbuild to a heavy single, rest 2:30',
    ['Front squat: 1x 5 rest 150, 1x 3 rest 150, 1x 1 rest 150'],
  ],
  [
    'C) Superserie x3, descanso 1 min\n   - Dominadas 8\n   - Burpees 10\nD) L-sit 2x10 seg\n\nPara acabar, 6-4-2 de flexiones',
    [
      'Superserie > Pull-Up: 3x 8',
      'Superserie > Burpees: 3x 10 rest 60',
      'L-sit: 2x 10 s',
      'Push-Up: 1x 6, 1x 4, 1x 2',
    ],
  ],
  [
    'Then stand up from your chair and sit back down 8 times, without your hands. Do that for 3 sets.\nHold on to the counter and rise up on your toes 12 times, for 2 sets.\nCalf stretch - 30 seconds, twice each leg',
    ['sit to stand: 3x 8', 'Bodyweight calf raise: 2x 12', 'Calf stretch: 2x 30 s'],
  ],
  [
    'Siéntate y levántate de la silla 10 veces. Descansa un minuto y repítelo dos veces más.\nAbre la pierna hacia un lado 10 veces con cada una, también 2 series.',
    ['Chair Squat: 3x 10 rest 60', 'Standing hip abduction: 2x 10'],
  ],
  [
    'Warm up: halos, 5 each way, and 10 slow squats. Do that twice.\n\nThen every minute on the minute for 8 minutes:\nMinute 1 - 15 burpees\nMinute 2 - rest\n\nSo that’s four times round.',
    [
      'Warm up > halos: 2x 5',
      'Warm up > squats: 2x 10',
      'every minute on the minute for 8 minutes > burpees: 4x 15 rest 60',
    ],
  ],
  [
    'Do the moves below, resting 15 seconds between them. Once you’ve finished all of them, rest for one minute. Do three rounds.\n\n1. Thruster\nReps: 10\nSquat down, then drive up.\n\n2. Russian twist\nTime: 30 seconds',
    ['3 rounds > Thruster: 3x 10 rest 15', '3 rounds > Russian twist: 3x 30 s rest 60'],
  ],
  [
    'Calentamiento: 5 minutos de movilidad articular y trote suave.\n\n30 segundos de trabajo y 15 de descanso. Se hacen 3 vueltas, con 2 minutos de descanso entre vuelta y vuelta.\n1. Burpees\n2. Plancha',
    [
      'Calentamiento > movilidad articular: 1x 150 s',
      'Calentamiento > Running: 1x 150 s',
      '3 vueltas > Burpees: 3x 30 s rest 15',
      '3 vueltas > Plank: 3x 30 s rest 120',
    ],
  ],
  [
    'Track\n2 laps warm up, then 4 x 100 strides\n3 x 300m (100m walk recovery)\n3 min rest\n1 x 1600 hard',
    ['run: 1x 800M, 4x 100M, 2x 300M, 1x 300M rest 180, 1x 1600M'],
  ],
  [
    'Calentar 15 min suaves + movilidad\n4 x 2000 a ritmo de media, recuperando 2 min trotando',
    ['run: 1x 900 s, 4x 2000M rest 120'],
  ],
  [
    'Sit on the bed and stand up, 8 times.\nLast one: stand on one leg for 20 seconds, then swap. Do it 3 times.',
    ['sit to stand: 1x 8', 'single-leg stand: 3x 20 s'],
  ],
  [
    'Sube de puntillas 15 veces\nEmpuja la pared con las manos 10 veces\nDescansa un poco y repite todo 2 veces más',
    ['3 vueltas > Bodyweight Calf Raise: 3x 15', '3 vueltas > Wall push-up: 3x 10'],
  ],
  [
    '2 rounds of 20 swings, 10 push-ups and a 200m run. Use a 16kg bell if you can, 12 if not.',
    ['2 rounds > swings: 2x 16KG 20', '2 rounds > push-ups: 2x 10', '2 rounds > run: 2x 200M'],
  ],
  [
    '15 flexiones\n1 min de plancha\nDescansa 1 min y repite 2 veces\nAcaba con 5 min de bici',
    ['2 vueltas > Push-Up: 2x 15', '2 vueltas > Plank: 2x 60 s rest 60', 'Stationary Bike: 1x 300 s'],
  ],
  [
    '2 rounds, not for time:\n6 power cleans 50kg (scale to 35)\n9 burpees',
    ['2 rounds > power cleans: 2x 50KG 6', '2 rounds > burpees: 2x 9'],
  ],
  ['Remo con mancuerna 2x12 50 por brazo', ['Dumbbell Row: 2x 50KG 12']],
  [
    'Ok so warm up on the bike for five minutes, then we’re doing squats, four sets of six at eighty kilos, then leg press three sets of twelve at one fifty',
    ['Warm-up > bike: 1x 300 s', 'squats: 4x 80KG 6', 'leg press: 3x 150KG 12'],
  ],
  [
    '- March your feet for 1 minute\n- Straighten one leg at a time, 8 each side\n- Arch your back up and let it sag, 10 times',
    ['Marching in place: 1x 60 s', 'seated knee extension: 1x 8', 'Cat-cow: 1x 10'],
  ],
  ['Swim\n400 easy\n4x50\n200 kick', ['Swimming: 1x 400M, 4x 50M, 1x 200M']],
  ['Swim, 800m total\n400 easy\n4x50, 20s rest\n200 kick', ['Swimming: 1x 400M, 4x 50M rest 20, 1x 200M']],
  [
    '2 rondas, descansando 1 min entre rondas:\n9 hang power clean (50/35)\n6 burpees',
    ['2 rounds > hang power clean: 2x 50KG 9', '2 rounds > burpees: 2x 6 rest 60'],
  ],
  [
    'Complete 2 rounds. Rest 60 seconds between rounds.\n\n• Burpees – 20 reps\n• Plank – 30 seconds',
    ['2 rounds > Burpees: 2x 20', '2 rounds > Plank: 2x 30 s rest 60'],
  ],
  [
    '1. Lean in until you feel a stretch in your calf. Hold 30 seconds, 3 times.\n2. Balance on the bad foot for 20 seconds, 5 times.',
    ['Wall calf stretch: 3x 30 s', 'single-leg stand: 5x 20 s'],
  ],
  [
    '5 min easy spin\n2 x 4 min RPE 8, 2 min easy\n3 min cool down',
    ['bike: 1x 300 s, 2x 240 s 8 rest 120, 1x 180 s'],
  ],
  [
    'Then superset incline dumbbells with pull ups, 4 rounds, 10 and 8.',
    ['Superset A > Incline dumbbell bench press: 4x 10', 'Superset A > pull ups: 4x 8'],
  ],
  [
    'Sit to stand from a dining chair: 2 sets of 8\nRotación externa con goma amarilla: 3 x 12',
    ['Sit to stand: 2x 8', 'band External Rotation: 3x 12'],
  ],
  [
    'SWIM\n300 easy\n6x50 catch up drill, 15s rest\n4x25 butterfly\n100 easy backstroke',
    ['Swimming: 1x 300M, 6x 50M rest 15, 4x 25M, 1x 100M'],
  ],
  [
    'Ride 1h30: 20 min warm up, 3x10 min tempo with 5 min easy, rest of the ride easy',
    ['Ride: 1x 1200 s, 3x 600 s rest 300, 1x 1500 s'],
  ],
  ['bench 135 3x5\ndb press 55s 3x10', ['bench: 3x 135LB 5', 'db press: 3x 55LB 10']],
  ['Wall sit 3x45\nPush-ups 3x20', ['Wall sit: 3x 45 s', 'Push-ups: 3x 20']],
  [
    'Haz sentadillas 4 de 10 con 40 kilos y después superserie de curl de bíceps con fondos, 3 rondas de 12.',
    ['Barbell Squat: 4x 40KG 10', 'Superset A > Dumbbell Biceps Curl: 3x 12', 'Superset A > Dip: 3x 12'],
  ],
  [
    'I start with close grip bench, 4 sets of 8 at 60, then barbell curls same thing but like 30.',
    ['close grip bench: 4x 60KG 8', 'barbell curls: 4x 30KG 8'],
  ],
  [
    'Leg extension 3 x 10 @ 30\nShoulder press 3 x 10 @ 10',
    ['Leg extension: 3x 30KG 10', 'Shoulder press: 3x 10KG 10'],
  ],
  ['Fri: 8km steady (5:05/km)\nSun: 16km easy', ['run: 1x 8', 'run: 1x 16']],
  ["Here's your session 💪\n\nBench 1x8\nRow 1x8", ['Bench: 1x 8', 'Row: 1x 8']],
  [
    'Brisk 5 min walk, then alternate 60 seconds of jogging and 90 seconds of walking for 20 minutes.',
    ['walk: 1x 300 s', '8 rounds > jogging: 8x 60 s', '8 rounds > walking: 8x 90 s'],
  ],
  [
    'Swim (25m pool): 4 lengths warm up, 6 x 2 lengths with 30 sec rest, 2 lengths easy',
    ['Swimming: 1x 100M, 6x 50M rest 30, 1x 50M'],
  ],
  [
    'Then superset lat raises 12kg + rear delt flies 8kg 3x15',
    ['Superset A > lat raises: 3x 12KG 15', 'Superset A > rear delt flies: 3x 8KG 15'],
  ],
  [
    '400 choice\n4x50 pull on 1:00\n200 kick\n6x25 sprint 20s rest',
    ['Swimming: 1x 400M, 4x 50M, 1x 200M, 6x 25M rest 20'],
  ],
  [
    'bench 3x8, then cable flyes and pushdowns 3x15, and curls',
    ['bench: 3x 8', 'cable flyes: 3x 15', 'pushdowns: 3x 15', 'curls: 1x '],
  ],
  [
    'Deadlift: warm up 60x5, 100x3, then 150kg 3x3\nSquat - bar x10, 60x5, work sets 100x5x3',
    ['Deadlift: 1x 60KG 5, 1x 100KG 3, 3x 150KG 3', 'Squat: 1x 20KG 10, 1x 60KG 5, 3x 100KG 5'],
  ],
  ['Jog 1 mile, walk 1/4 mile, jog 1 mile', ['Jog: 2x 1MI, 1x 0.25MI']],
  ['Run 10 min, walk 2 min x 2, then run 5 min', ['Run: 2x 600 s, 2x 120 s, 1x 300 s']],
  ['400s x 8 in 90 secs w 60 sec rest', ['run: 8x 400M rest 60']],
  [
    '3 rounds of:\n- 10 press ups against the kitchen counter\n- 12 reverse lunges, 6 each side',
    ['3 rounds > Incline push-up: 3x 10', '3 rounds > reverse lunges: 3x 12'],
  ],
  [
    'Calf stretch against wall, hold 30 secs, 3 reps each leg\n20 min incline walk on the treadmill',
    ['wall Calf stretch: 3x 30 s', 'Treadmill walking: 1x 1200 s'],
  ],
  [
    'Curl barra 4x10 + press francés 4x10 en superserie, curl martillo 3x12',
    ['Superset A > Barbell Curl: 4x 10', 'Superset A > Skull Crusher: 4x 10', 'Dumbbell Hammer Curl: 3x 12'],
  ],
  ['Squat 2x5\nall in lbs, 2 min between squats 1 min rest of it', ['Squat: 2x 5 rest 120']],
  [
    '2 rounds:\n12 lunges\n200m run (or 40 high knees)',
    ['2 rounds > lunges: 2x 12', '2 rounds > run: 2x 200M'],
  ],
  ['Seated press 2x8, taking two full minutes between sets', ['Seated press: 2x 8 rest 120']],
  [
    'Superset:\nLeg curl 2x12\nLeg extension 2x10\nSuperset:\nCalf raise 2x15\nAb wheel 2x8\nPlank 2x30s',
    [
      'Superset A > Leg curl: 2x 12',
      'Superset A > Leg extension: 2x 10',
      'Superset B > Calf raise: 2x 15',
      'Superset B > Ab wheel: 2x 8',
      'Plank: 2x 30 s',
    ],
  ],
  [
    '800 m run\n2 rounds:\n10 burpees\n5 pull-ups\n800 m run',
    ['run: 1x 800M', '2 rounds > burpees: 2x 10', '2 rounds > pull-ups: 2x 5', 'running: 1x 800M'],
  ],
  [
    '2 rounds:\n10 burpees\n5 dips\nThen 5 min bike',
    ['2 rounds > burpees: 2x 10', '2 rounds > dips: 2x 5', 'bike: 1x 300 s'],
  ],
  ['E2MOM 10 min: 5 dips', ['dips: 5x 5']],
  [
    'Superset A (3 rounds)\n- Bench x 8\n- Row x 8\n\nSuperset B (2 rounds)\n- Curls x 12\n- Dips x 10',
    [
      'Superset A > Bench: 3x 8',
      'Superset A > Row: 3x 8',
      'Superset B > Curls: 2x 12',
      'Superset B > Dips: 2x 10',
    ],
  ],
  [
    'Warm up for 5 minutes on the rower, then do 3 rounds of 10 burpees and 5 dips',
    ['Warm-up > rowing machine: 1x 300 s', '3 rounds > burpees: 3x 10', '3 rounds > dips: 3x 5'],
  ],
  [
    'Burpees 2x12\nDips 2x10\nDo them as a circuit, 60 sec rest after each round',
    ['circuit > Burpees: 2x 12', 'circuit > Dips: 2x 10 rest 60'],
  ],
  [
    'Alternate leg extensions at 40 kg and leg curls at 30 kg. Do twelve reps of each, rest for a minute, and go through that three times.',
    ['Superset A > leg extensions: 3x 40KG 12', 'Superset A > leg curls: 3x 30KG 12 rest 60'],
  ],
  [
    '20 sec on, 10 sec off, 8 times, then on to the next exercise\nBurpees\nDips',
    ['Burpees: 8x 20 s rest 10', 'Dips: 8x 20 s rest 10'],
  ],
  [
    'Strength\nEvery 2 min x 5 sets\n3 power cleans\n\nWOD\n12 min AMRAP\n8 toes to bar\n6 burpees\n\nThen 20 mins on the erg, steady',
    [
      'Every 2 min (Strength) > power cleans: 5x 3',
      'AMRAP 12 min (WOD) > toes to bar: 1x 8',
      'AMRAP 12 min (WOD) > burpees: 1x 6',
      'rowing machine: 1x 1200 s',
    ],
  ],
  [
    'Luego 3 series de:\n10 remos con mancuerna por brazo\n12 press de hombro\n\nDescansad 1 min entre series.',
    ['3 vueltas > Dumbbell Row: 3x 10', '3 vueltas > Dumbbell Shoulder Press: 3x 12 rest 60'],
  ],
  [
    'Circuit, 40 sec on / 20 sec off, 3 times through, 2 mins between\n\n1. Burpees\n2. Bench pull (30kg women, 40kg men)',
    ['Circuit > Burpees: 3x 40 s rest 20', 'Circuit > Seal row: 3x 40 s rest 120'],
  ],
  [
    '1. Hip thrusts 4x10\n2. Superset x3\n   a) Step ups 10/leg\n   b) Leg curls 12 reps\n3. Lock-offs at 90 degrees 3 x 8 sec\n4. Pendulum swings, 1 min, 2x\n\nBreaks 90 seconds, no phone.',
    [
      'Hip thrusts: 4x 10 rest 90',
      'Superset A > Step ups: 3x 10',
      'Superset A > Leg curls: 3x 12 rest 90',
      'Lock-offs at 90 degrees: 3x 8 s rest 90',
      'Pendulum swings: 2x 60 s rest 90',
    ],
  ],
  [
    '2 min rounds, 30 sec rest:\nSkipping 3 rounds\nHeavy bag x 5',
    ['Jump rope: 3x 120 s rest 30', 'Heavy bag: 5x 120 s rest 30'],
  ],
  [
    'Dips 3x8, curls 3x8, plank 3x45 sec. 60 sec between sets',
    ['Dips: 3x 8 rest 60', 'curls: 3x 8 rest 60', 'plank: 3x 45 s rest 60'],
  ],
  [
    'Pulldowns 10 reps 35 kg straight into 8 dips, 4 times, 1 min break after the dips',
    ['Superset A > Pulldowns: 4x 35KG 10', 'Superset A > dips: 4x 8 rest 60'],
  ],
  [
    'Squat 3x5\nSeated cable row 3x10\nSide plank 2x20 s\n\n3 min rest on the barbell lifts, 90 sec on the others, 30 sec on the planks',
    ['Squat: 3x 5 rest 180', 'Seated cable row: 3x 10 rest 90', 'Side plank: 2x 20 s rest 30'],
  ],
  ['10 x 45 sec hard, jog back down. 15 mins easy running either side', ['run: 2x 900 s, 10x 45 s']],
  [
    'A1 Bench 2x8\nA2 Rows 2x8\n90 secs after each pair\n\nB1 Curls 2x10\nB2 Dips 2x10\n60 secs after each pair',
    [
      'Superset A > Bench: 2x 8',
      'Superset A > Rows: 2x 8 rest 90',
      'Superset B > Curls: 2x 10',
      'Superset B > Dips: 2x 10 rest 60',
    ],
  ],
  [
    '5 min warm up, jog on the spot, high knees\n\nThen 2 rounds of\n10 burpees\n5 dips',
    ['jog: 1x 300 s', '2 rounds > burpees: 2x 10', '2 rounds > dips: 2x 5'],
  ],
  ['10 min warm up\nDips 2x8\nPlank 2x30 sec', ['Dips: 2x 8', 'Plank: 2x 30 s']],
  [
    'Squat 3x5\nBench press 3x5\nBarbell row 3x8\n\nStart with 60 on the squat, 40 on the bench and 35 on the row.',
    ['Squat: 3x 60KG 5', 'Bench press: 3x 40KG 5', 'Barbell row: 3x 35KG 8'],
  ],
  [
    'Kettlebells. One 16kg bell is all you need, 20-25 min each.\n\nGoblet squats 3x10\nSuitcase carry 3x40m',
    ['Goblet squats: 3x 16KG 10', 'Suitcase carry: 3x 16KG 40M'],
  ],
  [
    'Haces press de banca de 40 kg, tres series de diez, y terminas con remo en polea, tres series de doce con 30 kg.',
    ['Barbell Bench Press: 3x 40KG 10', 'Seated Cable Row: 3x 30KG 12'],
  ],
  [
    'EMOM 10\nMin 1: 10 burpees\nMin 2: 10 dips\n\n5 rounds\n\nHip stretch',
    ['EMOM 10 > burpees: 5x 10', 'EMOM 10 > dips: 5x 10', 'Hip stretch: 1x '],
  ],
  [
    '- Trote suave 10 min\n- Movilidad\n- 6 x 400 m, recuperación 90 s andando',
    ['Running: 1x 600 s, 6x 400M rest 90', 'Movilidad: 1x '],
  ],
  [
    '1. Burpees 12 reps\n2. Dips 8 reps\n\nDo the circuit 3 times. When 3 is easy do 4!',
    ['circuit > Burpees: 3x 12', 'circuit > Dips: 3x 8'],
  ],
  [
    'Arms (superset everything)\n\nCurls 4x10 / Dips 4x8\n\n1 min between supersets',
    ['Superset A > Curls: 4x 10', 'Superset A > Dips: 4x 8 rest 60'],
  ],
  [
    '1. Stand holding the sink, lift leg out to side. 10 times each leg\n2. Prone Y 2 x 10',
    ['lift leg out to side: 1x 10', 'Prone Y: 2x 10'],
  ],
  [
    'Exercise | Sets x reps | Dumbbells\nLateral raise | 3 x 12 | 5\nCurl | 3 x 10 | 7.5',
    ['Lateral raise: 3x 5KG 12', 'Curl: 3x 7.5KG 10'],
  ],
  [
    '5 min jog to warm up\n3 sets:\n- 12 squats\n- 10 press ups\n\nrest a minute between sets',
    ['jog: 1x 300 s', '3 rounds > squats: 3x 12', '3 rounds > press ups: 3x 10 rest 60'],
  ],
  ['Side plank 2x20secs each side\nSquat 3x8', ['Side plank: 2x 20 s', 'Squat: 3x 8']],
  [
    'Squat 3x5\nDips 3x8\nCurl 3x10\n\nRest 2 min, on the squat 3.',
    ['Squat: 3x 5 rest 180', 'Dips: 3x 8 rest 120', 'Curl: 3x 10 rest 120'],
  ],
  [
    "Quick one if you've only got 20 min, all with the 16kg bell\n\n4 rounds\n15 swings\n8 goblet squats",
    ['4 rounds > swings: 4x 16KG 15', '4 rounds > goblet squats: 4x 16KG 8'],
  ],
  [
    'Tue: 5 min walk, then 6 x (2 min jog, 1 min walk), 5 min walk',
    ['walk: 1x 300 s', '6 rounds > jog: 6x 120 s', '6 rounds > walking: 6x 60 s', 'easy walk: 1x 300 s'],
  ],
  ['Walk/jog: 1 min jog, 2 min walk x 5', ['5 rounds > jog: 5x 60 s', '5 rounds > walk: 5x 120 s']],
  [
    'Hack squat 3x10\nLeg extension 3x15\nLying leg curl 3x12\n\nSuperset the leg ext and leg curl. Rest 60 sec.',
    [
      'Hack squat: 3x 10 rest 60',
      'Superset A > Leg extension: 3x 15',
      'Superset A > Lying leg curl: 3x 12 rest 60',
    ],
  ],
  [
    'Tabata (20 sec on 10 sec off, 4 rounds each)\nburpees\npush ups\n\n1 min rest between exercises',
    ['burpees: 3x 20 s rest 10, 1x 20 s rest 60', 'push ups: 3x 20 s rest 10, 1x 20 s rest 60'],
  ],
  [
    'Squeeze a cushion between your knees for 5 seconds, 10 times.',
    ['Squeeze a cushion between your knees: 1x 10'],
  ],
  [
    'Band external rotation, elbow tucked in with a rolled towel - 3 x 12\nAnkle alphabet - draw the alphabet in the air with your foot, 2 times through',
    ['Band external rotation: 3x 12', 'Ankle alphabet: 1x 2'],
  ],
  [
    'Squat 5 @ 65%, 5+ @ 85%\nDips 3x8\n\nThe + means as many as you can. Leave one in the tank.',
    ['Squat: 1x 65% 5, 1x 85% 5', 'Dips: 3x 8'],
  ],
  ['Bench 185 4x6\nDips 3x8\n\nNumbers are mine obviously, use your own.', ['Bench: 4x 6', 'Dips: 3x 8']],
  ['8x400 rec 1 min\n10 min suave\nSi vas mal haz solo 6x400', ['run: 8x 400M rest 60, 1x 600 s']],
  [
    'Pull-ups 3x6 (band if you need it)\nDips 3x8\n50 reps of rows',
    ['Pull-ups: 3x 6', 'Dips: 3x 8', 'rows: 1x 50'],
  ],
  [
    'Leg press 3x12. Seat setting: 4\nChest press 3x10\n\nSeat settings: leg press 4, chest press 3, row 5',
    ['Leg press: 3x 12', 'Chest press: 3x 10'],
  ],
  ['Chest press, band behind your back - 10 times', ['Chest press: 1x 10']],
  ['6 x 800m, 90 sec jog recovery\n\nGroup B do 5 x 800 and skip the 200s', ['run: 6x 800M rest 90']],
  [
    'Clean + press 5 x 5 each arm 16kg\nGoblet squat 5 x 5 24kg',
    ['Clean + press: 5x 16KG 5', 'Goblet squat: 5x 24KG 5'],
  ],
  [
    '20 min, as many rounds as possible\n10 swings\n5 goblet squats\n5 push ups',
    ['AMRAP 20 min > swings: 1x 10', 'AMRAP 20 min > goblet squats: 1x 5', 'AMRAP 20 min > push ups: 1x 5'],
  ],
  [
    'Dips 3x10, then barbell curls and skullcrushers supersetted, 4x10 each with 25kg',
    ['Dips: 3x 10', 'Superset A > barbell curls: 4x 25KG 10', 'Superset A > skullcrushers: 4x 25KG 10'],
  ],
  ['Curls supersetted with dips 3x10', ['Superset A > Curls: 3x 10', 'Superset A > dips: 3x 10']],
  [
    '3 rounds\n10 DB thrusters (15s)\n12 box jumps',
    ['3 rounds > DB thrusters: 3x 15KG 10', '3 rounds > box jumps: 3x 12'],
  ],
  [
    'Hotel room workout: 20 squats, 15 push ups. 4 times through',
    ['4 rounds > squats: 4x 20', '4 rounds > push ups: 4x 15'],
  ],
])('the workout “%s” asks for %j', (text, expected) => {
  // The unit given here overrides that of USUAL_READING, so the rows don't depend on what is
  // usual. It is only the last resort: readPlan first takes the unit that findOnlyUnit finds in
  // the text, then pounds if areInPounds says so. Thus “3 x 10 @ 30” is expected as 30KG, but
  // “bench 135 3x5” above “db press 55s 3x10” as 135LB and 55LB, although neither line names a
  // unit. No marked lines are passed, so markPlan marks each text afresh and no row can leave
  // marks behind for the next.
  const { programWeeks } = readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, isExercise);
  // Takes the first week and strings the entries of all its days together, so “Fri: 8km” and “Sun:
  // 16km” end up as two lines of one list, without a trace of the day. Entries of a second week
  // would go unnoticed here. A day without workoutData adds nothing. If there is no week at all,
  // or a week without days, entries stays undefined, and the comparison below fails on that
  // instead of throwing here.
  const entries = programWeeks[0]?.workoutProgramDays?.flatMap(({ workoutData }) => workoutData ?? []);
  // The group is written in front of each of its entries, so an exercise that slips out of its
  // superset or into the wrong one shows on its own line: “Superset A > Bench: 2x 8” would turn
  // into “Bench: 2x 8”. An empty group name counts as none. The exercise's name is taken as the
  // program gives it, which may differ from the words of the text: where a session comes back to
  // running twice, the lines expected are “run”, “running” and “jog”.
  const told = entries?.map(
    (entry) =>
      `${entry.exerciseGroupName ? `${entry.exerciseGroupName} > ` : ''}${entry.exerciseName}: ${tellSets(entry)}`,
  );
  // Compares the complete list, so an entry too many, one too few or two that have changed places
  // fail just as a wrong number does. Names must agree in capitals and blanks too: a set without
  // measurements ends in “1x ” with a blank behind it, as in “Movilidad: 1x ”, and an editor that
  // trims this blank breaks the row. The program's title, its description and its unreadLines
  // aren't part of the comparison, so a remark that lands in one of them without changing a name,
  // a group or a set goes unnoticed.
  expect(told).toEqual(expected);
});

// The heading reaches programTitle through capitalize, which has to treat these two differently:
// “WOD” keeps its capitals, while “LEG DAY” is words in capitals and keeps only the first. A
// change that lowers all capitals breaks the first row, and one that leaves them all alone breaks
// the second.
test.each([
  ['WOD', 'WOD'],
  ['LEG DAY', 'Leg day'],
])('a workout below “%s” is called “%s”', (heading, title) => {
  // Both headings stand above the same workout, so a different outcome can come from the heading
  // alone. “3 rounds for time” follows directly, without a blank line, and must not take the
  // heading's place as the first title.
  const text = `${heading}\n3 rounds for time\n12 squats\n10 burpees`;
  // readPlan uses the first of the titles that it finds and an empty string if it finds none, so
  // this fails both when the heading isn't recognised as a title and when it is written in the
  // wrong case. The unit has no bearing here, as the workout names no weight.
  expect(readPlan(text, { ...USUAL_READING, weightUnit: 'KG' }, isExercise).programTitle).toBe(title);
});
