import type { Movement } from './movements.table.ts';

/** What is best done with something, before all that the movements' table knows. Written as there. */
export type Better = Partial<Record<Movement, string>>;

/** There is a bar, and nothing else to pull at. */
export const HAS_BAR_TO_PULL = /^(?!.*(?:BELLS|CABLE|MACHINE|PULL_UP|BANDS)).*\bBARBELL\b/;

/** What people have besides weights and bands, and what a coach has them do with it. */
export const THINGS: readonly (readonly [words: RegExp, better: Better])[] = [
  [
    /\b(?:sand|bulgarian) ?bags?\b|\bsacos? de arena\b/i,
    {
      squat: 'Goblet Squat 10 (sandbag)',
      row: 'Two-Arm Dumbbell Row 10 (sandbag)',
      overhead: 'Dumbbell Clean and Press 8 (sandbag)',
      hinge: 'Dumbbell Romanian Deadlift 10 (sandbag)',
      lunge: 'Dumbbell Walking Lunge 16 (sandbag)',
      trunk: 'Goblet Carry 40s (sandbag)',
      carry: 'Goblet Carry 40s (sandbag)',
      stepUp: 'Dumbbell Step-Up 10 (sandbag)',
    },
  ],
  [
    /\b(?:back ?pack|rucksack|mochila)\b/i,
    {
      squat: 'Goblet Squat 12 (backpack)',
      row: 'Dumbbell Row 12 (backpack)',
      hinge: 'Dumbbell Romanian Deadlift 12 (backpack)',
      overhead: 'Dumbbell Shoulder Press 12 (backpack)',
      carry: 'Goblet Carry 40s (backpack)',
      stepUp: 'Dumbbell Step-Up 12 (backpack)',
      curl: 'Dumbbell Biceps Curl 12 (backpack)',
      triceps: 'Dumbbell Overhead Triceps Extension 12 (backpack)',
      otherTriceps: 'Floor Dip 12',
    },
  ],
  [
    /\b(?:bottles?|jugs?|botellas?|garrafas?)\b/i,
    {
      row: 'Two-Arm Dumbbell Row 15 (bottles)',
      overhead: 'Dumbbell Shoulder Press 15 (bottles)',
      curl: 'Dumbbell Biceps Curl 15 (bottles)',
      triceps: 'Dumbbell Overhead Triceps Extension 15 (bottles)',
    },
  ],
  [/\bBOSU_OR_BALANCE_BALL\b/, { hinge: 'Balance Ball Leg Curl 12', trunk: 'Balance Ball Crunch 15' }],
  [/\bDIP_BARS\b/, { press: 'Dip 8', otherTriceps: 'Dip 8, Floor Dip 12' }],
  [
    /\b(?:PLYOMETRIC_BOX|step(?! by\b))\b/,
    {
      squat: 'Dumbbell Step-Up 10, Bodyweight Step-Up 12',
      lunge: 'Dumbbell Step-Up 10, Bodyweight Step-Up 12',
    },
  ],
  [/\bMEDICINE_BALL\b/, { squat: 'Wall Ball 12', trunk: 'Medicine Ball Sit-Up 12' }],
  [/\bAB_ROLLER\b/, { hold: 'Ab Wheel Rollout 8' }],
  [/\bPUSH_UP_BARS\b/, { incline: 'Deficit Push-Up 12', otherPress: 'Deficit Push-Up 12' }],
  [
    /\bLANDMINE_ATTACHMENT\b/,
    { row: 'T-Bar Row 8', overhead: 'Landmine Press 8', trunk: 'Landmine Rotation 12' },
  ],
  [/\bSMITH_MACHINE\b/, { squat: 'Smith Machine Squat', otherRow: 'Smith Machine Row' }],
  // The legs have nothing to lift but themselves.
  [
    /^(?!.*(?:BELL|BANDS|SMITH)).*\bSINGLE_CABLE_MACHINE\b/,
    {
      squat: 'Bodyweight Bulgarian Split Squat 12, Bodyweight Squat 15',
      hinge: 'Cable Romanian Deadlift, Cable Pull-Through 12',
      overhead: 'Cable Shoulder Press',
    },
  ],
  [
    /\b(?:WEIGHTED_VEST|vest)\b/,
    { press: 'Weighted Push-Up 10', row: 'Weighted Pull-Up 5, Pull-Up 6', pulldown: 'Weighted Pull-Up 5' },
  ],
  [/\bGYMNASTIC_RINGS\b/, { overhead: 'Ring Dip 6, Pike Push-Up 8', incline: 'Decline Push-Up 12' }],
  [/\bTRAP_BAR\b/, { liftDead: 'Trap Bar Deadlift 6', hinge: 'Trap Bar Deadlift 6' }],
  [
    /\bankle weights?\b/,
    {
      sideOfHip: 'Side-Lying Leg Raise 15 (ankle weights)',
      backOfHip: 'Donkey Kick 15 (ankle weights)',
    },
  ],
  [
    /\bEZ_CURL_BAR\b/,
    {
      triceps: 'EZ Bar Overhead Extension 12',
      otherCurl: 'Reverse Curl 12',
      otherTriceps: 'Skull Crusher 12 (floor)',
    },
  ],
];

/** Without any weight, what is hard enough for who is fit. */
export const WITHOUT_WEIGHTS: Better = {
  squat: 'Suspension Squat 15, Bodyweight Split Squat 12',
  press: 'Suspension Push-Up 10, Push-Up 12',
  row: 'Pull-Up 6, Suspension Row 10, Inverted Row 10, Table Row 12, Reverse Snow Angel 12',
  pulldown: 'Pull-Up 6',
  incline: 'Ring Dip 6, Dip 8, Decline Push-Up 12, Incline Push-Up 12',
  fly: 'Wide Push-Up 12',
  hinge: 'Suspension Leg Curl 10, Single-Leg Glute Bridge 12',
  thrust: 'Single-Leg Glute Bridge 12',
  lunge: 'Bodyweight Reverse Lunge 16',
  otherRow: 'Suspension Row 10, Chin-Up 6, Table Row 12, Prone Lat Pull 12',
  rear: 'Suspension Face Pull 12, Prone Y Raise 12, Prone T Raise 12',
  curl: 'Suspension Biceps Curl 10, Chin-Up 6, Leg-Resisted Biceps Curl 12',
  otherCurl: 'Chin-Up 6, Leg-Resisted Biceps Curl 12',
  triceps: 'Diamond Push-Up 10, Floor Dip 12',
  otherTriceps: 'Floor Dip 12',
  calves: 'Single-Leg Calf Raise 15',
  trunk: "Suspension Knee Tuck 10, Hanging Knee Raise 10, Captain's Chair Knee Raise 12, Plank 45s",
  hold: 'Plank 45s, Side Plank 30s',
};

/** Months of training make these easy enough, and the others too easy. */
export const FOR_ADVANCED: Better = {
  squat: 'Suspension Squat 20, Bodyweight Bulgarian Split Squat 12, Bodyweight Split Squat 15',
  press: 'Suspension Push-Up 15, Push-Up 15',
  lunge: 'Cossack Squat 12, Bodyweight Reverse Lunge 20',
  legCurl: 'Nordic Hamstring Curl 5',
  sideOfHip: 'Skater Jump 16, Side-Lying Leg Raise 20',
  trunk: "Hanging Leg Raise 10, Suspension Knee Tuck 15, Captain's Chair Knee Raise 15, Plank 60s",
};

/** Who can't pull themselves up yet lets themselves down. */
export const FOR_NEWCOMERS: Better = {
  pulldown: 'Negative Pull-Up 4 (slow)',
  otherCurl: 'Negative Pull-Up 4 (slow)',
  incline: 'Incline Dumbbell Bench Press, Incline Push-Up 12',
};

/** Their first push-ups are hard enough, and books are there in every room. */
export const TO_BEGIN_WITH: Better = {
  press: 'Push-Up 8',
  incline: 'Incline Push-Up 12',
  fly: 'Knee Push-Up 10',
  overhead: 'Dumbbell Shoulder Press 12 (backpack)',
  curl: 'Dumbbell Biceps Curl 12 (backpack)',
  otherTriceps: 'Dumbbell Overhead Triceps Extension 12 (backpack)',
};

/** Their only dumbbells are often heavy for one arm: eight times is enough. */
export const FOR_ARMS: Better = {
  curl: 'EZ Bar Curl 10, Dumbbell Biceps Curl 8, Alternating Dumbbell Curl 8',
  otherCurl: 'Incline Dumbbell Curl 8, Dumbbell Hammer Curl 8',
  otherTriceps: 'Dumbbell Overhead Triceps Extension 8, Dumbbell Triceps Kickback, Skull Crusher 12 (floor)',
};

/** Without a bench, the floor stops the arms, and push-ups go deeper. */
export const ON_FLOOR: Better = {
  incline: 'Decline Push-Up 12, Incline Push-Up 12',
  fly: 'Dumbbell Fly 12 (floor), Resistance Band Chest Fly 12, Wide Push-Up 12',
};

/** On a beach stands neither a bar nor a table. */
export const ON_GRASS: Better = { row: 'Reverse Snow Angel 12', trunk: 'Plank 45s' };

/** Who has weights as well leaves the legs to them. */
export const WITH_STRAPS: Better = {
  row: 'Suspension Row 10',
  legCurl: 'Suspension Leg Curl 10',
  trunk: 'Suspension Knee Tuck 10',
};

/** Nobody gets a bar on their shoulders without one. */
export const WITHOUT_RACK: Better = {
  liftDead: 'Barbell Deadlift 6',
  lunge: 'Bodyweight Bulgarian Split Squat 12, Bodyweight Split Squat 10',
  overhead: 'Barbell Push Press 6',
};

/** A heavy one is swung, and a light one as well. */
export const WITH_KETTLEBELLS: Better = { hinge: 'Kettlebell Swing 15' };

/** A row alone is no day for the back. */
export const FOR_BACK: Better = { otherRow: 'Dumbbell Pullover 12 (floor)' };

/** With a bench, no press is done on the floor. */
export const ON_BENCH: Better = { otherPress: 'Wide Push-Up 12' };

/** Two of the same weight are heavy enough together. */
export const WITH_TWO_KETTLEBELLS: Better = {
  squat: 'Double Kettlebell Front Squat',
  overhead: 'Double Kettlebell Press 8',
};

/** A bar alone is rowed and curled in more than one way. */
export const FOR_PULLING: Better = {
  pulldown: 'Barbell Row',
  row: 'Underhand Barbell Row',
  otherRow: 'Inverted Row 10, Seal Row 10',
  otherCurl: 'Drag Curl 12',
};

/** On both legs, light dumbbells are no work for who trains. */
export const ON_ONE_LEG: Better = { squat: 'Bulgarian Split Squat 12' };

/** Who has a bar trains the trunk on it, whatever else is there. */
export const HANGING = {
  strong: { trunk: 'Hanging Leg Raise 10' },
  usual: { trunk: 'Hanging Knee Raise 10' },
} as const;
