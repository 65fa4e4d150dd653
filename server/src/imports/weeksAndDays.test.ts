import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { expect, test } from 'vitest';
import { getCatalogue } from '../exercises/catalogue.ts';
import { USUAL_READING, createNameCheck } from './importedWorkout.ts';
import { readPlan } from './readPlan.ts';

/** "Squat 3x5 60", where all sets are alike. */
function tellEntry({ exerciseName, exerciseData, exerciseGroupName }: ImportedEntry): string {
  const [set] = exerciseData ?? [];
  const [weight, reps, seconds, metres] = ['WEIGHT', 'REPS', 'DURATION', 'DISTANCE'].map(
    (code) => set?.setMeasurements?.find(({ measurementCode }) => measurementCode === code)?.measurementValue,
  );
  const said = [
    `${exerciseData?.length}x${reps ?? (seconds ? `${seconds} s` : metres ? `${metres} m` : '')}`,
    weight,
    exerciseGroupName,
  ];
  return [exerciseName, ...said].filter(Boolean).join(' ');
}

test.each([
  // How often, in several phases
  [
    'Dips 1x8\n\nTrain once a week for 2 weeks, then twice.',
    ['1 Dips 1x8', '1 Dips 1x8', '1 Dips 1x8 | 2 Dips 1x8', '1 Dips 1x8 | 2 Dips 1x8'],
  ],
  [
    'Fondos 1x8\n\nLa primera semana 1 día por semana, luego 2. Total 2 semanas.',
    ['1 Dip 1x8', '1 Dip 1x8 | 2 Dip 1x8'],
  ],
  ['Dips 1x8\n\nTwice a week for 2 weeks, only once in week 2.', ['1 Dips 1x8 | 2 Dips 1x8', '1 Dips 1x8']],
  [
    'Dips 1x8\n\nEvery other day for 2 weeks',
    ['1 Dips 1x8 | 3 Dips 1x8 | 5 Dips 1x8 | 7 Dips 1x8', '2 Dips 1x8 | 4 Dips 1x8 | 6 Dips 1x8'],
  ],
  ['Fondos 1x8\n\n2 veces por semana, día sí día no', ['1 Dip 1x8 | 3 Dip 1x8']],
  [
    'Push\nDips 1x8\n\nPull\nRows 1x8\n\nLegs\nSquat 1x5\n\nPPL x2, Sunday off',
    ['1 Dips 1x8 | 2 Rows 1x8 | 3 Squat 1x5 | 4 Dips 1x8 | 5 Rows 1x8 | 6 Squat 1x5'],
  ],
  [
    'Día A\nFondos 1x8\n\nDía B\nPrensa 1x8\n\nAlternar A y B, 4 días a la semana (lun, mar, jue, vie)',
    ['1 Dip 1x8 | 2 Leg Press 1x8 | 4 Dip 1x8 | 5 Leg Press 1x8'],
  ],
  [
    "Dips 1x8\nExercise bike: 10 min\n\nFrom week 2 do 3 sets of dips and keep the bike at 10 minutes. We'll review after week 2.",
    ['1 Dips 1x8, Stationary bike 1x600 s', '1 Dips 3x8, Stationary bike 1x600 s'],
  ],
  [
    'Week 1: Mon 5x5 @ 70, Thu 4x8 @ 45\n\nAfter bench on Mondays 3x10 dips, on Thursdays 3x12 flyes',
    ['1 bench 5x5 70, dips 3x10 | 4 bench 4x8 45, flyes 3x12'],
  ],
  // One number for each week
  ['Reps go 3x15 / 12 by week.\n\nDips', ['1 Dips 3x15', '1 Dips 3x12']],
  ['Dips 3x15/12 (weeks 1/2)', ['1 Dips 3x15', '1 Dips 3x12']],
  ['Dips 3x15 (wk 1), 3x12 (wk 2)', ['1 Dips 3x15', '1 Dips 3x12']],
  // Where each line belongs
  [
    'Block 1 (1 week): dips 3x8\nBlock 2 (2 weeks): squat 5x5\nBlock 3: lunges 3x10',
    ['1 dips 3x8', '1 squat 5x5', '1 squat 5x5', '1 lunges 3x10', '1 lunges 3x10'],
  ],
  [
    'Gym 1 (Mon or Tue)\nDips 2x8\n\nHome (weekend)\nLunges 2x10\n\n2 weeks. Home one add a set in week 2.',
    ['1 Dips 2x8 | 6 Lunges 2x10', '1 Dips 2x8 | 6 Lunges 3x10'],
  ],
  [
    'This week do 2 strength sessions and one cardio. Strength is press ups, 3 sets of 12, then dips, 3 sets of 8.\n\nFor cardio go for a brisk 40 min walk.',
    ['1 press ups 3x12, dips 3x8 | 2 walk 1x2400 s | 3 press ups 3x12, dips 3x8'],
  ],
  [
    'Lunes: caminata 30 min + circuito\nMartes: descanso\nMiércoles: circuito\n\nCircuito (3 vueltas):\n15 flexiones\n\nA partir de la segunda semana 4 vueltas',
    [
      '1 Walking 1x1800 s, Push-Up 3x15 Circuito | 3 Push-Up 3x15 Circuito',
      '1 Walking 1x1800 s, Push-Up 4x15 Circuito | 3 Push-Up 4x15 Circuito',
    ],
  ],
  [
    'Mon chest - dips 3x10\nTue legs - squat 4x8\nWed arms - curls 3x12\nAbs mon wed 3x15',
    ['1 dips 3x10, Abs 3x15 | 2 squat 4x8 | 3 curls 3x12, Abs 3x15'],
  ],
  [
    'StrongLifts 5x5\n\nA: Squat 5x5, Dips 5x5\nB: Squat 5x5, Deadlift 1x5\n\nMon A / Thu B',
    ['1 Squat 5x5, Dips 5x5 | 4 Squat 5x5, Deadlift 1x5'],
  ],
  ['Day 1 dips 3x8\nDay 2 off\nDay 3 squat 5x5\nthen weekend off', ['1 dips 3x8 | 3 squat 5x5']],
  [
    'Dips 3x8\n\nTwice a week please. I would like to see you again in 2 weeks.',
    ['1 Dips 3x8 | 2 Dips 3x8', '1 Dips 3x8 | 2 Dips 3x8'],
  ],
  [
    'Squat 3x5 100kg\n\n4 weeks: RIR 3, 2, 1, then deload with half the weight',
    ['1 Squat 3x5 100', '1 Squat 3x5 100', '1 Squat 3x5 100', '1 Squat 3x5 50'],
  ],
  [
    'Mon: dips 3x8\nWed: squat 5x5\nFri: lunges 3x10\n\n2 weeks. Final week just do Mon and Wed.',
    ['1 dips 3x8 | 3 squat 5x5 | 5 lunges 3x10', '1 dips 3x8 | 3 squat 5x5'],
  ],
  [
    'Sentadilla 5x5 90kg\nCurl 3x10 12kg\n\nesto lunes y viernes, el miércoles lo mismo pero con 10 kg menos en la sentadilla',
    [
      '1 Barbell Squat 5x5 90, Curl 3x10 12 | 3 Barbell Squat 5x5 80, Curl 3x10 12 | 5 Barbell Squat 5x5 90, Curl 3x10 12',
    ],
  ],
  [
    'A1: Squat 5x3, Dips 3x10\nB1: Deadlift 5x3, Curls 3x10\nA2: Bench 5x3, Rows 3x10\n\n3 days a week',
    ['1 Squat 5x3, Dips 3x10 | 2 Deadlift 5x3, Curls 3x10 | 3 Bench 5x3, Rows 3x10'],
  ],
  [
    'Week 1\nMon: dips 2x12\nThu: squat 2x12\n\nWeek 2\nMon: same but 3x10\nThu: same but 3x10',
    ['1 dips 2x12 | 4 squat 2x12', '1 dips 3x10 | 4 squat 3x10'],
  ],
  [
    'Sentadilla (RM 120) - lunes\nPress banca (RM 90) - miércoles\n\nS1: 5x5\nS2: 5x4\n\nLunes: prensa 3x10\nMiércoles: remo 4x8',
    [
      '1 Barbell Squat 5x5, Leg Press 3x10 | 3 Barbell Bench Press 5x5, Dumbbell Row 4x8',
      '1 Barbell Squat 5x4, Leg Press 3x10 | 3 Barbell Bench Press 5x4, Dumbbell Row 4x8',
    ],
  ],
  ['Full body 3x/wk\n\nDips 3x8\n\nSame thing each day.', ['1 Dips 3x8 | 2 Dips 3x8 | 3 Dips 3x8']],
  [
    'Full body - Mon / Thu\n\nSquat 3x5 100\n\n2 weeks. Add 2.5 to everything next week, and so on until Thursdays stall.',
    ['1 Squat 3x5 100 | 4 Squat 3x5 100', '1 Squat 3x5 102.5 | 4 Squat 3x5 102.5'],
  ],
  [
    'Gym Monday and Thursday, run Saturday.\n\nGym\nDips 3x8\n\nRun\n5k easy',
    ['1 Dips 3x8 | 4 Dips 3x8 | 6 run 1x5 m'],
  ],
  [
    'Phase 1 - weeks 1 to 1\nDips 3x8\nCurls 3x12\n\nPhase 2 - weeks 2 to 2\nSquat 5x5',
    ['1 Dips 3x8, Curls 3x12', '1 Squat 5x5'],
  ],
  [
    'Mes 1\nLunes: prensa 3x10\n\nMes 2\nLunes: prensa 4x8\n\n2 semanas en total',
    ['1 Leg Press 3x10', '1 Leg Press 4x8'],
  ],
  [
    'Push (Mon/Thu): dips 3x8\nLegs (Tue): squat 4x8\nCore after every session: plank 3x45s',
    ['1 dips 3x8, plank 3x45 s | 2 squat 4x8, plank 3x45 s | 4 dips 3x8, plank 3x45 s'],
  ],
  [
    'Mon and Wed do this:\n\nDips 3x8\nCurls 3x12\n\nTues 30 min bike, weekend off.',
    ['1 Dips 3x8, Curls 3x12 | 2 bike 1x1800 s | 3 Dips 3x8, Curls 3x12'],
  ],
  [
    'Lunes gimnasio, viernes en casa.\n\nGimnasio:\nPrensa 3x12\n\nCasa:\nFlexiones 3x10',
    ['1 Leg Press 3x12 | 5 Push-Up 3x10'],
  ],
  [
    'M - upper\nT - run 5k\nW - lower\nT - run 8k\n\nUpper: dips 3x8\nLower: squat 3x8',
    ['1 dips 3x8 | 2 run 1x5 m | 3 squat 3x8 | 4 run 1x8 m'],
  ],
  [
    'Semana A\nLunes: prensa 4x8\n\nSemana B\nLunes: fondos 4x8\n\n3 semanas en total',
    ['1 Leg Press 4x8', '1 Dip 4x8', '1 Leg Press 4x8'],
  ],
  [
    'Upper body twice a week, lower body once\n\nUpper\nDips 3x8\n\nLower\nSquat 3x8\n\nStretch for 10 min on your rest days',
    [
      '1 Dips 3x8 | 2 Stretch 1x600 s | 3 Squat 3x8 | 4 Stretch 1x600 s | 5 Dips 3x8 | 6 Stretch 1x600 s | 7 Stretch 1x600 s',
    ],
  ],
  [
    'Sessions 1 and 3\nSquat 4x6\n\nSession 2\nDips 3x8\n\n2 weeks. Week 2 drop session 3.',
    ['1 Squat 4x6 | 2 Dips 3x8 | 3 Squat 4x6', '1 Squat 4x6 | 2 Dips 3x8'],
  ],
  [
    'Block A (week 1): hypertrophy\nBlock B (week 2): strength\n\nBlock A\nDay 1: squat 4x10\n\nBlock B\nDay 1: squat 5x5',
    ['1 squat 4x10', '1 squat 5x5'],
  ],
  [
    'Workout A - Monday\nSquat 3x8\nDips 3x8\n\nWorkout A - Friday (2 sets each)',
    ['1 Squat 3x8, Dips 3x8 | 5 Squat 2x8, Dips 2x8'],
  ],
  [
    'First 1 weeks\nMon Squat 3x10\n\nNext 2 weeks\nMon Squat 5x5',
    ['1 Squat 3x10', '1 Squat 5x5', '1 Squat 5x5'],
  ],
  [
    'Block 1 - weeks 1-1\n\nMonday\nDips 4x8\nCurls 4x8\n\nBlock 2 - weeks 2-2\n\nSame days, but 5 sets of 5 on the first exercise of each day and everything else 3x8.',
    ['1 Dips 4x8, Curls 4x8', '1 Dips 5x5, Curls 3x8'],
  ],
  [
    'Tue run: 30 mins (week 1), 40 (week 2)\nSun run: 20 mins',
    ['2 run 1x1800 s | 7 run 1x1200 s', '2 run 1x2400 s | 7 run 1x1200 s'],
  ],
  [
    'Mon 1 Dec - Squat 5x5 100kg\nFri 5 Dec - Dips 3x8\nMon 8 Dec - Squat 5x5 105kg',
    ['1 Squat 5x5 100 | 5 Dips 3x8', '1 Squat 5x5 105'],
  ],
  [
    'Prensa 4x8\n\nCada 3 semanas una de descarga con la mitad de series. Plan de 3 semanas.',
    ['1 Leg Press 4x8', '1 Leg Press 4x8', '1 Leg Press 2x8'],
  ],
  [
    'Hi Bob, 2 sessions this week please:\n\n1) Squat 3x10, Dips 3x10\n2) Deadlift 3x8, Curls 3x10',
    ['1 Squat 3x10, Dips 3x10 | 2 Deadlift 3x8, Curls 3x10'],
  ],
  [
    'Level 1 (1 week)\nDips 3x8\nCurls 3x10\n\nLevel 2 (1 week)\nDips 3x12\nCurls 4x10',
    ['1 Dips 3x8, Curls 3x10', '1 Dips 3x12, Curls 4x10'],
  ],
  [
    'Monday / Thursday: legs and back\nTuesday / Friday: chest\n\nLegs and back\nSquat 4x8\n\nChest\nDips 4x8',
    ['1 Squat 4x8 | 2 Dips 4x8 | 4 Squat 4x8 | 5 Dips 4x8'],
  ],
  [
    'Semana 1: 2 días (lunes y jueves)\nSemana 2: 3 días (lunes, miércoles y viernes)\n\nCada día: fondos 3x15, prensa 3x10',
    [
      '1 Dip 3x15, Leg Press 3x10 | 4 Dip 3x15, Leg Press 3x10',
      '1 Dip 3x15, Leg Press 3x10 | 3 Dip 3x15, Leg Press 3x10 | 5 Dip 3x15, Leg Press 3x10',
    ],
  ],
  [
    'Mon squat 4x6\nTue run 5k easy\n\nWeek 2 half the sets',
    ['1 squat 4x6 | 2 run 1x5 m', '1 squat 2x6 | 2 run 1x5 m'],
  ],
  [
    'Días impares: 15 flexiones, 20 fondos, 3 vueltas\nDías pares: 30 min de caminata',
    [
      '1 Push-Up 3x15 3 vueltas, Dip 3x20 3 vueltas | 2 Walking 1x1800 s | 3 Push-Up 3x15 3 vueltas, Dip 3x20 3 vueltas | 4 Walking 1x1800 s | 5 Push-Up 3x15 3 vueltas, Dip 3x20 3 vueltas | 6 Walking 1x1800 s | 7 Push-Up 3x15 3 vueltas, Dip 3x20 3 vueltas',
    ],
  ],
  [
    'Upper / Lower / Rest / Upper / Rest\n\nUpper: dips 4x8, curls 3x12\nLower: squat 4x8, calves 4x15',
    ['1 dips 4x8, curls 3x12 | 2 squat 4x8, calves 4x15 | 4 dips 4x8, curls 3x12'],
  ],
  [
    'Push\nDips 3x8\n\nPull\nChins 3x8\n\nLegs\nSquat 3x8\n\nPPL rest PPL rest.',
    ['1 Dips 3x8 | 2 Chins 3x8 | 3 Squat 3x8 | 5 Dips 3x8 | 6 Chins 3x8 | 7 Squat 3x8'],
  ],
  [
    'Monday is legs, Thursday is back.\n\nLegs: squats 4x10, lunges 3x10\nBack: chins 4x10, curls 3x12',
    ['1 squats 4x10, lunges 3x10 | 4 chins 4x10, curls 3x12'],
  ],
  // Days like others
  [
    'Monday\nBench 4x8 60kg\nCurls 3x12\n\nSame again Thursday but 5 reps and +5kg on bench.',
    ['1 Bench 4x8 60, Curls 3x12 | 4 Bench 4x5 65, Curls 3x5'],
  ],
  [
    'Lunes\nFondos 1x8\n\nMiércoles\nPrensa 1x8\n\nRepites el lunes y viernes la misma rutina.',
    ['1 Dip 1x8 | 3 Leg Press 1x8 | 5 Dip 1x8'],
  ],
  [
    'Mon\nDips 1x8\nTue\nSquat 1x5\n\nThursday and Friday same as Monday and Tuesday',
    ['1 Dips 1x8 | 2 Squat 1x5 | 4 Dips 1x8 | 5 Squat 1x5'],
  ],
  [
    'Friday: squat 5x3 100kg, chin-ups 4x6\nTuesday: same lifts at 90% of Friday, 3x5',
    ['2 squat 3x5 90, chin-ups 3x5 | 5 squat 5x3 100, chin-ups 4x6'],
  ],
  [
    'Lunes\nSentadilla 5x5 100 kg\n\nJueves\nSentadilla 3x5 al 80% del lunes',
    ['1 Barbell Squat 5x5 100 | 4 Barbell Squat 3x5 80'],
  ],
  [
    'Monday: squat 3x5 100kg\nFriday: squat 3x5\n\nAdd 5 kg every week for 2 weeks.',
    ['1 squat 3x5 100 | 5 squat 3x5 100', '1 squat 3x5 105 | 5 squat 3x5 105'],
  ],
  [
    'Lunes\nPress banca 4x6 100 kg\n\nJueves\nIgual que el lunes pero 3x10 con un 15% menos de peso',
    ['1 Barbell Bench Press 4x6 100 | 4 Barbell Bench Press 3x10 85'],
  ],
  [
    'Martes\nFondos 1x8\nPrensa 1x8\n\nEl sábado repite lo del martes pero sin la prensa.',
    ['2 Dip 1x8, Leg Press 1x8 | 6 Dip 1x8'],
  ],
  [
    'Lunes A, miércoles B; la semana siguiente al revés. 2 semanas.\n\nDía A: Fondos 1x8\nDía B: Prensa 1x8',
    ['1 Dip 1x8 | 3 Leg Press 1x8', '1 Leg Press 1x8 | 3 Dip 1x8'],
  ],
  // What changes
  [
    'Day A: Dips 3x13\nDay B: Squat 3x5\n\nAlternate A and B, Mon/Wed/Fri. Add 1 rep per set each week until you hit 14, then add a 4th set. 3 weeks.',
    [
      '1 Dips 3x13 | 3 Squat 3x5 | 5 Dips 3x13',
      '1 Squat 3x6 | 3 Dips 3x14 | 5 Squat 3x6',
      '1 Dips 3x14 | 3 Squat 3x7 | 5 Dips 3x14',
    ],
  ],
  [
    'Dips 3x8\n\nWeek 1 as above. Week 2 add one set to every exercise and drop the reps by 2.',
    ['1 Dips 3x8', '1 Dips 4x6'],
  ],
  [
    'Week 1: 4x8\nWeek 2: 5x5\n\nMonday: Squat, Leg press\n\nAccessories always 3x10',
    ['1 Squat 4x8, Leg press 3x10', '1 Squat 5x5, Leg press 3x10'],
  ],
  [
    'Wk 1\nSquat 3x5\nWk 2\nSquat 3x4\n\nKeep it heavy. Do it on Mon and Thu',
    ['1 Squat 3x5 | 4 Squat 3x5', '1 Squat 3x4 | 4 Squat 3x4'],
  ],
  [
    '2 rounds, 30 sec on, 15 off\nSquats\nDips\n\nWeek 2 go to 40 sec.',
    ['1 Squats 2x30 s 2 rounds, Dips 2x30 s 2 rounds', '1 Squats 2x40 s 2 rounds, Dips 2x40 s 2 rounds'],
  ],
  [
    'Bench only\n\n2 days/week, 3x5, start 60kg, +2.5kg every session for 2 weeks.',
    ['1 Bench 3x5 60 | 2 Bench 3x5 62.5', '1 Bench 3x5 65 | 2 Bench 3x5 67.5'],
  ],
  [
    'Mon: farmers walk 3x30m, squat 4x5\n\nWeek 1: as written\nWeek 2: same exercises, 2 sets, add 5kg to squat',
    ["1 Farmer's carry 3x30 m, squat 4x5", "1 Farmer's carry 2x30 m, squat 2x5"],
  ],
  [
    'Squat 3x5 100kg\nSingle arm row 3x8 30kg\n\n2 weeks, adding 2.5kg to the barbell lifts each week',
    ['1 Squat 3x5 100, Single arm row 3x8 30', '1 Squat 3x5 102.5, Single arm row 3x8 30'],
  ],
  [
    'Squat 3x5 60kg\nCurls 3x10 10kg\nRaises 3x12 6kg\n\n2 weeks. 2.5 kg more every week except the curls and raises',
    ['1 Squat 3x5 60, Curls 3x10 10, Raises 3x12 6', '1 Squat 3x5 62.5, Curls 3x10 10, Raises 3x12 6'],
  ],
  [
    'Mon: Bench 5x5 75kg\nWed: Press 3x5 45kg\n\nNext week press and bench swap.',
    ['1 Bench 5x5 75 | 3 overhead press 3x5 45', '1 overhead press 5x5 | 3 Bench 3x5'],
  ],
  [
    'Mon: Squat 3x5 60kg\nFri: Squat 1x5 80kg\n\n2 weeks. Add 2.5 to everything each week until Fridays stall.',
    ['1 Squat 3x5 60 | 5 Squat 1x5 80', '1 Squat 3x5 62.5 | 5 Squat 1x5 82.5'],
  ],
  [
    'Sentadilla 4x5 60kg\n\nSemanas 1 a 2 así, la 3 de descarga (mitad de series)',
    ['1 Barbell Squat 4x5 60', '1 Barbell Squat 4x5 60', '1 Barbell Squat 2x5 60'],
  ],
  ['Squat 3x5 100kg\n\nWeek 2: deload with half the weight', ['1 Squat 3x5 100', '1 Squat 3x5 50']],
  [
    'Squat 5x5 90kg\nCurls 3x10 12kg\n\nMonday and Friday, Wednesday the same but 10 kg lighter on the first one',
    ['1 Squat 5x5 90, Curls 3x10 12 | 3 Squat 5x5 80, Curls 3x10 12 | 5 Squat 5x5 90, Curls 3x10 12'],
  ],
  [
    'Sentadilla 4x5 60kg\n\nLunes y viernes. Los viernes con un 10% menos.',
    ['1 Barbell Squat 4x5 60 | 5 Barbell Squat 4x5 55'],
  ],
  [
    'Squat 3x5\nRows 3x5\nDeadlift 1x5\n\nStart with the empty bar (20kg), rows 30kg and deadlift 40kg',
    ['1 Squat 3x5 20, Rows 3x5 30, Deadlift 1x5 40'],
  ],
  ['Bench 3x5\nFlyes 3x10\n\nStart at 70% of your max', ['1 Bench 3x5 70%, Flyes 3x10']],
  [
    'Sat: 2 rounds: 10 dips, 8 squats\n\n3 weeks. Add a round on Saturday every other week.',
    [
      '6 dips 2x10 2 rounds, squats 2x8 2 rounds',
      '6 dips 2x10 2 rounds, squats 2x8 2 rounds',
      '6 dips 3x10 3 rounds, squats 3x8 3 rounds',
    ],
  ],
  [
    'Gym\nSquat 3x10\n\nHome\nLunges 3x10\n\n2 weeks. Home one add a set in week 2.',
    ['1 Squat 3x10 | 2 Lunges 3x10', '1 Squat 3x10 | 2 Lunges 4x10'],
  ],
  [
    'Week 1\nMon: dips 2x12\n\nWeek 2\nMon: same but 3x10\nSat: 30 min walk',
    ['1 dips 2x12', '1 dips 3x10 | 6 walk 1x1800 s'],
  ],
  [
    'Dips 3x12\nRows 3x12\nCurls 3x12\n\nWeek 2: 4 sets on the first two.',
    ['1 Dips 3x12, Rows 3x12, Curls 3x12', '1 Dips 4x12, Rows 4x12, Curls 3x12'],
  ],
  ['Dips 3x12\n\nReps go 12, 10 over the 2 weeks', ['1 Dips 3x12', '1 Dips 3x10']],
  ['Fondos 3x10\n\nLa primera semana 2 series de todo, luego 3. Son 2 semanas', ['1 Dip 2x10', '1 Dip 3x10']],
  ['Dips 4x12\n\n2 weeks. Every 2nd week do about half.', ['1 Dips 4x12', '1 Dips 2x12']],
  [
    'Pull ups 3x5\nL-sit 3x10 sec\n\nEvery week add 1 rep to each set, 2 sec on the L sit. After 2 weeks start again with 5 kg',
    ['1 Pull ups 3x5, L-sit 3x10 s', '1 Pull ups 3x6, L-sit 3x12 s'],
  ],
  [
    'Lunes: fondos 3x8\nMiércoles: prensa 3x8\n\n2 semanas. La última semana solo el miércoles',
    ['1 Dip 3x8 | 3 Leg Press 3x8', '3 Leg Press 3x8'],
  ],
  // Which days
  [
    'Week 1: plank 30 sec, 30 squats\nLast 2 days: plank 1 min, 50 squats\n\nevery day',
    [
      [1, 2, 3, 4, 5, 6, 7].map((day) => `${day} plank 1x30 s, squats 1x30`).join(' | '),
      '1 plank 1x60 s, squats 1x50 | 2 plank 1x60 s, squats 1x50',
    ],
  ],
  ['Day 1/3\nDips 1x8\n\nDay 2 - rows 1x8', ['1 Dips 1x8 | 2 rows 1x8 | 3 Dips 1x8']],
  [
    'Dips 2x8\nCurls 2x8\nRows 2x8\n\nDo it Mon and Thu. Tue and Fri legs: squat 3x5, lunges 3x8',
    [
      '1 Dips 2x8, Curls 2x8, Rows 2x8 | 2 squat 3x5, lunges 3x8 | 4 Dips 2x8, Curls 2x8, Rows 2x8 | 5 squat 3x5, lunges 3x8',
    ],
  ],
  [
    'Program: Block 1\nLength: 2 weeks\nDays: 2\n\nDay 1 Upper\nDips 1x8\n\nDay 2 Lower\nSquat 1x5',
    ['1 Dips 1x8 | 2 Squat 1x5', '1 Dips 1x8 | 2 Squat 1x5'],
  ],
  [
    'Day A: dips 1x8\nDay B: squat 1x5\n\nMon A Wed B Fri A then B A B.',
    ['1 dips 1x8 | 3 squat 1x5 | 5 dips 1x8', '1 squat 1x5 | 3 dips 1x8 | 5 squat 1x5'],
  ],
  [
    'Sentadilla: S1 4x8, S2 4x6\nPress banca: S1 4x8, S2 4x6\n\nAccesorios: fondos 3x8, dominadas 3x6\n\nLunes sentadilla + accesorios, jueves banca + accesorios',
    [
      '1 Barbell Squat 4x8, Dip 3x8 Accesorios, Pull-Up 3x6 Accesorios | 4 Barbell Bench Press 4x8, Dip 3x8 Accesorios, Pull-Up 3x6 Accesorios',
      '1 Barbell Squat 4x6, Dip 3x8 Accesorios, Pull-Up 3x6 Accesorios | 4 Barbell Bench Press 4x6, Dip 3x8 Accesorios, Pull-Up 3x6 Accesorios',
    ],
  ],
  [
    'Mon - A, Tue - cardio, Wed - rest\n\nA\nDips 4x6\nSquat 3x5\n\nCardio = 30 min on the bike',
    ['1 Dips 4x6, Squat 3x5 | 2 bike 1x1800 s'],
  ],
  [
    'Push ups - 2 week plan, Mon/Fri\n\nWeek 1: 5 sets of 8\nWeek 2: 3 sets of 10, then on Friday test your max',
    ['1 Push ups 5x8 | 5 Push ups 5x8', '1 Push ups 3x10 | 5 Push ups 3x10'],
  ],
  [
    'Día 1 pierna:\nSentadilla 5x5\nDía 2 brazo, 3 rondas de todo:\nfondos 10, curl 12',
    ['1 Barbell Squat 5x5 | 2 Dip 3x10 3 rondas, curl 3x12 3 rondas'],
  ],
  [
    'Upper A\nBench 3x6 70kg\nLower A\nSquat 4x6 90kg\n\nOrder: Lower A, rest, Upper A, rest. Run it for 1 weeks then take a light week (same weights, half the sets).',
    ['1 Squat 4x6 90 | 3 Bench 3x6 70', '1 Squat 2x6 90 | 3 Bench 2x6 70'],
  ],
  [
    'GYM 1 (Mon)\nSquat 3x5\nCurls 3x8\n\nGYM 2 (Fri)\nSame as Gym 1 but swap squat for lunges',
    ['1 Squat 3x5, Curls 3x8 | 5 lunges 3x5, Curls 3x8'],
  ],
  [
    'Mon: squat 3x5 100, deadlift 1x5 130\n\nnext week +2.5 on everything, deads +5',
    ['1 squat 3x5 100, deadlift 1x5 130', '1 squat 3x5 102.5, deadlift 1x5 135'],
  ],
  [
    'Semana 1\nLunes: press banca 5x5 100 kg\nSemana 2\nIgual +5 kg en todo\nSemana 3\nDescarga: 60% del peso de la semana 1, 3x5',
    ['1 Barbell Bench Press 5x5 100', '1 Barbell Bench Press 5x5 105', '1 Barbell Bench Press 3x5 60'],
  ],
  [
    'A: squat, deadlift\nB: squat, power clean\n\n3 sets of 5 for everything except deadlift (1 set of 5) and power clean (5 sets of 3).\nTrain Mon/Wed alternating sessions. Start with the bar on everything, 40kg on deadlift.',
    ['1 squat 3x5 20, deadlift 1x5 40 | 3 squat 3x5 20, power clean 5x3 20'],
  ],
  [
    'Week 1\nMon\nSquat 5x5 80kg\nWeek 2\nMon\nSquat 5x5 85kg\n\nAccessories each day: 50 chins, 50 dips',
    ['1 Squat 5x5 80, chins 1x50, dips 1x50', '1 Squat 5x5 85, chins 1x50, dips 1x50'],
  ],
  [
    'Squat 3x5 100kg\nDips 3x8\n\nEach week add 5 kg to the squat. After 2 weeks we test.',
    ['1 Squat 3x5 100, Dips 3x8', '1 Squat 3x5 105, Dips 3x8'],
  ],
  [
    '2 gym sessions a week + 1 at home\n\nGym (do twice):\nDips 3x8 10kg\n\nHome:\nSquats 3x15',
    ['1 Dips 3x8 10 | 2 Squats 3x15 | 3 Dips 3x8 10'],
  ],
  [
    'A: Sentadilla 3x15, fondos 3x8\nB: Zancadas 3x10, remo 3x12\n\nAlterna A-B-A-B, 4 días a la semana.',
    [
      '1 Barbell Squat 3x15, Dip 3x8 | 2 Bodyweight Lunge 3x10, Dumbbell Row 3x12 | 3 Barbell Squat 3x15, Dip 3x8 | 4 Bodyweight Lunge 3x10, Dumbbell Row 3x12',
    ],
  ],
  [
    'Mon - Squat 5x5\nWed - Bench 5x5\n\nStart weights: S 60, B 50\nProgress: +2.5kg/week upper, +5kg/week lower\nDeload every 3rd week (-20%)\nRun it 3 weeks',
    [
      '1 Squat 5x5 60 | 3 Bench 5x5 50',
      '1 Squat 5x5 65 | 3 Bench 5x5 52.5',
      '1 Squat 5x5 52.5 | 3 Bench 5x5 42.5',
    ],
  ],
  [
    'Prensa 3x10 50 kg\n\nLa semana 2 sube 2 repeticiones en todo. La semana 3 sube el peso un 10% y vuelve a las repeticiones del principio.',
    ['1 Leg Press 3x10 50', '1 Leg Press 3x12 50', '1 Leg Press 3x10 55'],
  ],
  [
    'Exercise\tSets\tReps\tRest\tKg W1\tKg W2\nSquat\t4\t8\t2 min\t60\t62.5\nBench\t3\t8\t2 min\t50\t52.5',
    ['1 Squat 4x8 60, Bench 3x8 50', '1 Squat 4x8 62.5, Bench 3x8 52.5'],
  ],
  [
    'Lunes - Full body A\nSentadilla 3x8 60kg\n\nViernes - Full body A otra vez pero con 2,5 kg más',
    ['1 Barbell Squat 3x8 60 | 5 Barbell Squat 3x8 62.5'],
  ],
  [
    'Block 1 (weeks 1-2) 3x12\nBlock 2 (weeks 3-4) 4x8\n\nMon - legs: squat, leg press\n\nLast week of each block is easy - 2 sets only',
    [
      '1 squat 3x12, leg press 3x12',
      '1 squat 2x12, leg press 2x12',
      '1 squat 4x8, leg press 4x8',
      '1 squat 2x8, leg press 2x8',
    ],
  ],
  [
    'Tuesday + Saturday, 2 weeks\n\nPress-ups: wk1 3x6, wk2 3x8\nInverted rows: same\nSquats: 3x15 20kg, add 5kg from week 2',
    [
      '2 Press-ups 3x6, Inverted rows 3x6, Squats 3x15 20 | 6 Press-ups 3x6, Inverted rows 3x6, Squats 3x15 20',
      '2 Press-ups 3x8, Inverted rows 3x8, Squats 3x15 25 | 6 Press-ups 3x8, Inverted rows 3x8, Squats 3x15 25',
    ],
  ],
  [
    'Semana 1\nDía 1\nHip thrust 4x10 60kg\nPrensa 3x12 80kg\n\nSemana 2\nMismos ejercicios. Hip thrust 5x8 con 10 kg más, el resto igual.',
    ['1 Hip thrust 4x10 60, Leg Press 3x12 80', '1 Hip thrust 5x8 70, Leg Press 3x12 80'],
  ],
  [
    'UPPER DAY\nBench 3x8\nLOWER DAY\nSquat 3x5\neach 2x a week',
    ['1 Bench 3x8 | 2 Squat 3x5 | 3 Bench 3x8 | 4 Squat 3x5'],
  ],
  ['Bench 3x5 100kg\n\nWeek 2: take 10% off', ['1 Bench 3x5 100', '1 Bench 3x5 90']],
  ["Here's weeks 5-6.\n\nMon\nBench 3x5 70kg\n\nWeek 6: +5 kg", ['1 Bench 3x5 70', '1 Bench 3x5 75']],
  [
    'Week A: Mon push, Thu legs\nWeek B: Mon legs, Thu push\n\nPush: dips 3x8\nLegs: squat 3x5',
    ['1 dips 3x8 | 4 squat 3x5', '1 squat 3x5 | 4 dips 3x8'],
  ],
  [
    'Rutina 1: 4 rondas de 10 sentadillas, 8 fondos\nRutina 2: 2 rondas de 12 zancadas, 10 burpees',
    [
      '1 Barbell Squat 4x10 4 rondas, Dip 4x8 4 rondas | 2 Bodyweight Lunge 2x12 2 rondas, burpees 2x10 2 rondas',
    ],
  ],
  [
    'Mon: Squat 5x3 120kg, Dips 3x8\n\nRepeat for 2 weeks adding 5kg to squat each week, week 3 2x3 on squat',
    ['1 Squat 5x3 120, Dips 3x8', '1 Squat 5x3 125, Dips 3x8', '1 Squat 2x3 130, Dips 3x8'],
  ],
  [
    '3 semanas\nSentadilla 4x10 80kg\n\nCada semana quita 2 reps y sube un 5% (semana 1: 10, semana 2: 8). Semana 3, descarga: mismo peso que la primera, 2 series.',
    ['1 Barbell Squat 4x10 80', '1 Barbell Squat 4x8 85', '1 Barbell Squat 2x10 80'],
  ],
  [
    'Dips 2x8\n\nAfter a month go to 3 sets.',
    ['1 Dips 2x8', '1 Dips 2x8', '1 Dips 2x8', '1 Dips 2x8', '1 Dips 3x8'],
  ],
  ['Rutina en casa, L-X-V\n\nFondos 2x8', ['1 Dip 2x8 | 3 Dip 2x8 | 5 Dip 2x8']],
  [
    'Mon chest: bench 4x8, flyes 3x12\nTue legs: squat 4x8, leg press 3x12\n\nFirst lift of the day: week 1 4x8, week 2 5x5.',
    [
      '1 bench 4x8, flyes 3x12 | 2 squat 4x8, leg press 3x12',
      '1 bench 5x5, flyes 3x12 | 2 squat 5x5, leg press 3x12',
    ],
  ],
  [
    'Strength A\n1. Squat 4x5\n2. Dips 3x6\n\nStrength B\n1. Bench 4x5\n2. Curls 3x8\n\nWk1 A B A, wk2 B A B',
    [
      '1 Squat 4x5, Dips 3x6 | 2 Bench 4x5, Curls 3x8 | 3 Squat 4x5, Dips 3x6',
      '1 Bench 4x5, Curls 3x8 | 2 Squat 4x5, Dips 3x6 | 3 Bench 4x5, Curls 3x8',
    ],
  ],
  [
    'Sentadilla: martes 5x5 80kg, jueves 3x8 60kg\nFondos: martes 5x5, jueves 3x8',
    ['2 Barbell Squat 5x5 80, Dip 5x5 | 4 Barbell Squat 3x8 60, Dip 3x8'],
  ],
  [
    'Dips 3x12\nLunges 3x10\n\n3 weeks in total. Skip lunges for the first 2 weeks.',
    ['1 Dips 3x12', '1 Dips 3x12', '1 Dips 3x12, Lunges 3x10'],
  ],
  ['Dips 3x12\nLunges 3x10\n\n2 weeks. Week 1: no lunges.', ['1 Dips 3x12', '1 Dips 3x12, Lunges 3x10']],
  [
    'Squat 4x6 (Mon), 3x10 (Thu)\nDips 3x8 (Mon), 3x12 (Thu)\nCurls 3x10',
    ['1 Squat 4x6, Dips 3x8, Curls 3x10 | 4 Squat 3x10, Dips 3x12, Curls 3x10'],
  ],
  [
    'Sentadilla 4x8\nFondos 3x8\n\nSemana 2 cambia sentadilla por prensa y fondos por remo.',
    ['1 Barbell Squat 4x8, Dip 3x8', '1 Leg Press 4x8, Dumbbell Row 3x8'],
  ],
  [
    'Pull-ups 4x5\nL-sit 4x10 sec\n\n2 weeks. Every week add 1 rep to each set, 2 sec on the L-sit.',
    ['1 Pull-ups 4x5, L-sit 4x10 s', '1 Pull-ups 4x6, L-sit 4x12 s'],
  ],
  // Supersets and seconds
  [
    'Arms supersets\n\nEZ curl / Pushdown - 4x10/12\nCurls / Dips - 3x8/8',
    ['1 EZ curl 4x10 Superset A, Pushdown 4x12 Superset A, Curls 3x8 Superset B, Dips 3x8 Superset B'],
  ],
  [
    'Main:\n1) Squat 3x5\n2) Superset x3\n a) Dips - 10\n b) Curls - 12',
    ['1 Squat 3x5, Dips 3x10 Superset, Curls 3x12 Superset'],
  ],
  [
    'Chest and back supersets\n\nBench 4x8 / bent row 4x8\nPush ups x 2 to failure',
    ['1 Bench 4x8 Superset A, bent row 4x8 Superset A, Push ups 2x'],
  ],
  [
    'Fondos 3x8\nsuperserie con remo 3x12\nPrensa 3x8',
    ['1 Dip 3x8 Superset A, Dumbbell Row 3x12 Superset A, Leg Press 3x8'],
  ],
  ['Dips 3x8\nsuperset with rows\nSquat 3x5', ['1 Dips 3x8 Superset A, rows 3x8 Superset A, Squat 3x5']],
  [
    '2 rounds:\nCurl to press 20s\nPush ups 20s',
    ['1 Curl to press 2x20 s 2 rounds, Push ups 2x20 s 2 rounds'],
  ],
])('“%s” has these days in each week', (text, expected) => {
  const { programWeeks } = readPlan(
    text,
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  const told = programWeeks.map(({ workoutProgramDays }) =>
    (workoutProgramDays ?? [])
      .flatMap(({ dayNumber, workoutData }) =>
        workoutData?.length ? `${dayNumber} ${workoutData.map(tellEntry).join(', ')}` : [],
      )
      .join(' | '),
  );
  expect(told).toEqual(expected);
});

test('what is left to each, and what comes at the end, is told where it is needed', () => {
  const { programWeeks } = readPlan(
    'Sentadilla 4x8 50kg\nRemo 3x10 14kg\n\n2 semanas, cada semana +2,5 kg en sentadilla, lo demás cuando puedas. Al final prueba tu máximo',
    { ...USUAL_READING, weightUnit: 'KG' },
    createNameCheck([...getCatalogue().values()]),
  );
  expect(programWeeks.map(({ weekContent }) => weekContent)).toEqual([null, 'Al final prueba tu máximo']);
  const [day] = programWeeks[0]?.workoutProgramDays ?? [];
  expect(day?.workoutData?.map(({ exerciseNotes }) => exerciseNotes)).toEqual([
    '+2,5 kg cada semana',
    'lo demás cuando puedas',
  ]);
});
