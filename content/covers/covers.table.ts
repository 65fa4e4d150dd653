/** From the top of a cover to its bottom. */
export const PALETTES = {
  dawn: ['#F2A65A', '#B5476D'],
  dusk: ['#5B5FC7', '#1F2247'],
  sea: ['#3FB8AF', '#155E75'],
  forest: ['#7FB069', '#1F4D3A'],
  clay: ['#E07A5F', '#5F2A3B'],
  night: ['#47536B', '#12161F'],
} as const;

/** The covers of programs and workouts by slug: who shows what, in which light. */
export const COVERS: Readonly<
  Record<string, readonly [exerciseCode: string, palette: keyof typeof PALETTES]>
> = {
  'three-days-strong': ['GOBLET.SQUAT', 'sea'],
  'twelve-weeks-to-heavy': ['BARBELL.DEADLIFT', 'night'],
  'training-max-waves': ['BARBELL.SQUAT', 'dusk'],
  'engine-room': ['ROWING', 'clay'],
  'run-and-lift': ['RUNNING', 'dawn'],
  'anywhere-at-all': ['PUSH-UP', 'forest'],
  'summer-build': ['BARBELL.CURL', 'dawn'],
  'strong-after-fifty': ['FARMERS.CARRY', 'forest'],
  'two-dumbbells': ['DUMBBELL.ROW', 'clay'],
  'glutes-first': ['BARBELL.HIP.THRUST', 'dusk'],
  'undo-the-chair': ['HIP.FLEXOR.STRETCH', 'sea'],
  'bars-in-the-park': ['PULL-UP', 'forest'],

  'first-day-at-the-gym': ['LEG.PRESS', 'sea'],
  'push-and-pull-supersets': ['BARBELL.BENCH.PRESS', 'clay'],
  'kettlebell-circuit': ['KETTLEBELL.SWING', 'forest'],
  'twenty-minute-sweat': ['MOUNTAIN.CLIMBER', 'dawn'],
  'your-way-full-body': ['DUMBBELL.ROW', 'dusk'],
  'watch-the-squat': ['BODYWEIGHT.SQUAT', 'sea'],
  'heavy-singles': ['BARBELL.SQUAT', 'night'],
  'lunch-break-upper-body': ['DUMBBELL.SHOULDER.PRESS', 'sea'],
  'glutes-and-hamstrings': ['BARBELL.HIP.THRUST', 'clay'],
  'shoulders-like-boulders': ['BARBELL.OVERHEAD.PRESS', 'dusk'],
  'core-in-ten': ['PLANK', 'forest'],
  'five-kilometres-easy': ['RUNNING', 'sea'],
  'run-walk-run': ['WALKING', 'dawn'],
  'pull-up-ladder': ['PULL-UP', 'night'],
  'barbell-basics': ['BARBELL.ROW', 'clay'],
  'hotel-room': ['GLUTE.BRIDGE', 'dusk'],
  'arms-race': ['DUMBBELL.CURL', 'dawn'],
  'morning-mobility': ['DOWNWARD.DOG', 'dawn'],
  'back-that-holds': ['BACK.EXTENSION', 'forest'],
  'olympic-taster': ['POWER.CLEAN', 'night'],
  'rowing-pyramid': ['ROWING', 'sea'],
  'bands-only': ['BAND.ROW', 'clay'],
  'leg-day-long': ['LEG.PRESS', 'night'],
  'partner-medicine-ball': ['BURPEE', 'clay'],
  'stretch-after-anything': ['CHILDS.POSE', 'sea'],
};
