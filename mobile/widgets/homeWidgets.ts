import { fastingWidget } from './fasting/fastingWidget';
import { goalsWidget } from './goals/goalsWidget';
import type { HomeWidget } from './HomeWidget';
import { leaderboardHomeWidget } from './leaderboard/leaderboardHomeWidget';
import { macrosWidget } from './macros/macrosWidget';
import { stepsWidget } from './steps/stepsWidget';
import { streakWidget } from './streak/streakWidget';

/** All that the app puts on the home screen. `app.json` declares the same to the phone. */
export const homeWidgets: readonly HomeWidget[] = [
  stepsWidget,
  macrosWidget,
  fastingWidget,
  goalsWidget,
  streakWidget,
  leaderboardHomeWidget,
];
