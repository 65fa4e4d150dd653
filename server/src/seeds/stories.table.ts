interface SeededStory {
  userName: string;
  /** When they trained, before the server's start. */
  hoursAgo: number;
  /** Files in content/media/stories. */
  pictures: readonly string[];
  /** A run in place of a workout. */
  isRun?: boolean;
  isHidden?: boolean;
}

/** What friends have photographed since yesterday: one to five pictures each. */
export const STORIES: readonly SeededStory[] = [
  { userName: 'mia.torres', hoursAgo: 9, pictures: ['squat.webp'] },
  { userName: 'mia.torres', hoursAgo: 2, pictures: ['curl.webp', 'studio-squat.webp'] },
  { userName: 'noahweber', hoursAgo: 4, pictures: ['morning-run.webp', 'walk.webp'], isRun: true },
  {
    userName: 'lena_park',
    hoursAgo: 6,
    pictures: ['swings-film.mp4', 'kettlebell-swing.webp', 'lunge.webp', 'studio-squat.webp'],
  },
  { userName: 'priya.lifts', hoursAgo: 11, pictures: ['deadlift.webp', 'bench-press.webp', 'overhead.webp'] },
  { userName: 'priya.lifts', hoursAgo: 1, pictures: ['curl.webp', 'squat.webp'] },
  { userName: 'jonas_runs', hoursAgo: 14, pictures: ['evening-run.webp'], isRun: true },
  /** It ends ten minutes after the start. */
  { userName: 'aisha.m', hoursAgo: 23.83, pictures: ['lunge.webp'] },
  { userName: 'omar.h', hoursAgo: 3, pictures: ['squat.webp'], isHidden: true },
];

/** What somebody has kept of three months. */
export const ARCHIVED = [
  'squat.webp',
  'curl.webp',
  'deadlift.webp',
  'overhead.webp',
  'lunge.webp',
  'bench-press.webp',
  'kettlebell-swing.webp',
] as const;
