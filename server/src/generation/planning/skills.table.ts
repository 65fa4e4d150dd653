/** What takes months to learn, and what leads there. */
export const OF_SKILLS = {
  skillMuscleUp: 'Muscle-Up 3',
  skillHighPull: 'Chest-to-Bar Pull-Up 3 (explosive)',
  skillLever: 'Dead Hang 10s (tucked)',
  skillHandstand: 'Handstand Hold 30s',
  skillPlanche: 'Plank 15s (leaning)',
  skillPistol: 'Box Pistol Squat 5, Pistol Squat 5 (hold on)',
  wallWalk: 'Wall Walk 3',
  leanPushUp: 'Pseudo Planche Push-Up 6',
  barDip: 'Straight-Bar Dip 6, Ring Dip 6, Dip 8, Diamond Push-Up 10',
  pullUpOften: 'Pull-Up 6',
  chinUp: 'Chin-Up 6',
  pike: 'Pike Push-Up 8',
  oneLegFree: 'Bodyweight Bulgarian Split Squat 10, Bodyweight Split Squat 12',
} as const;
