import { chatScreens } from '../routes/chat';
import { accountScreens } from '../routes/account';
import { bodyScreens } from '../routes/body';
import { activityScreens } from '../routes/activity';
import { generalScreens } from '../routes/general';
import { gameScreens } from '../routes/games';
import { goalsScreens } from '../routes/goals';
import { healthScreens } from '../routes/health';
import { hiddenScreens } from '../routes/hidden';
import { nutritionScreens } from '../routes/nutrition';
import { coachingScreens } from '../routes/coaching';
import { gymScreens } from '../routes/gyms';
import { peopleScreens } from '../routes/people';
import { trainingScreens } from '../routes/training';
import type { RootScreenName } from './route';
import { type LazyScreen, toScreens } from './toScreens';

/** Every screen that covers the app. */
export const rootScreens: Record<RootScreenName, LazyScreen> = toScreens({
  ...generalScreens,
  ...trainingScreens,
  ...gameScreens,
  ...nutritionScreens,
  ...goalsScreens,
  ...activityScreens,
  ...healthScreens,
  ...gymScreens,
  ...peopleScreens,
  ...coachingScreens,
  ...chatScreens,
  ...accountScreens,
  ...bodyScreens,
  ...hiddenScreens,
});
