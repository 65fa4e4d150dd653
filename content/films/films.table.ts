import type { PALETTES } from '../covers/covers.table.ts';

interface Film {
  palette: keyof typeof PALETTES;
  workSeconds: number;
  restSeconds: number;
  /** What is done, by exercise code. */
  moves: readonly (readonly [exerciseCode: string, instruction: string])[];
}

/** Videos to train along with, by their names in links. Each begins with five seconds to get ready. */
export const FILMS: Readonly<Record<string, Film>> = {
  'twelve-moves': {
    palette: 'sea',
    workSeconds: 14,
    restSeconds: 6,
    moves: [
      ['JUMPING.JACK', 'Land softly, on the balls of your feet.'],
      ['BODYWEIGHT.SQUAT', 'Hips back, chest up.'],
      ['PUSH-UP', 'Your body is one straight line.'],
      ['HIGH.KNEES', 'Quick feet, tall back.'],
      ['GLUTE.BRIDGE', 'Push through your heels.'],
      ['PLANK', 'Breathe, and keep your hips level.'],
      ['BURPEE', 'At your own pace.'],
      ['SUPERMAN', 'Lift your chest and legs together.'],
      ['MOUNTAIN.CLIMBER', 'Hands below your shoulders.'],
      ['BICYCLE.CRUNCH', 'Slowly: elbow to knee.'],
      ['JUMP.SQUAT', 'Bend your knees as you land.'],
      ['DOWNWARD.DOG', 'Push the floor away and breathe out.'],
    ],
  },
  'two-minutes-awake': {
    palette: 'dawn',
    workSeconds: 25,
    restSeconds: 5,
    moves: [
      ['HIGH.KNEES', 'Wake your legs.'],
      ['BODYWEIGHT.SQUAT', 'As deep as feels good.'],
      ['PUSH-UP', 'From your knees is fine.'],
      ['GLUTE.BRIDGE', 'Hold it for a breath at the top.'],
    ],
  },
};
