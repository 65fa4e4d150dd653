import { waterGlassMl } from '@corvanta/shared/src/goals/water';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { LiveSnapshot } from '@corvanta/shared/src/voice/app-state/LiveSnapshot';
import { getGptFoodBridge } from '#/features/food/meal-tray/foodVoiceBridge';
import { mealQueue } from '#/features/food/meal-tray/mealQueue';
import { getSelectedGoalDay } from '#/features/goals/goal-records/selectedDay';
import { garminAiConsentGranted, subscribeGarminAiConsent } from '#/features/health/garmin/garminAiConsent';
import {
  activeWorkoutStore,
  restStore,
  workoutViewStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { getGptWorkoutBridge } from '#/features/training/active-workout/workoutVoiceBridge';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import { shownDiaryDay } from '#/shell/requests/diaryDay';
import { appPlace, liveSurface } from './appPlace';
import { buildGptFoodSnapshot } from './buildGptFoodSnapshot';
import { readWorkoutSnapshot } from './readWorkoutSnapshot';
import { voiceLists } from './voiceLists';

/** The day of the diary or of Today, while that is in front. */
export function readDayOnScreen(): string | null {
  switch (liveSurface(false)) {
    case 'diary':
      return shownDiaryDay.getSnapshot();
    case 'add-food':
      return getGptFoodBridge()?.ctx.date ?? null;
    case 'today':
      return getSelectedGoalDay();
    case 'workout':
    case 'workout-launch':
    case 'other':
      return null;
  }
}

/** The app as it is now. */
export function buildLiveSnapshot(): LiveSnapshot {
  const { goals, routines, foods } = voiceLists.getSnapshot();
  const bridge = getGptWorkoutBridge();
  const measurementSystem = getCurrentMeasurementSystem();
  const tray = getGptFoodBridge();
  const { route } = appPlace.getSnapshot();
  return {
    surface: liveSurface(bridge?.isOpen ?? false),
    ...(route && { route }),
    today: todayIso(),
    dayOnScreen: readDayOnScreen(),
    measurementSystem,
    glassMl: Math.round(waterGlassMl(measurementSystem)),
    workout: {
      available: bridge !== null,
      snapshot: readWorkoutSnapshot(),
      restTimerRunning: bridge !== null && bridge.restTimerEndsAtMs !== null,
    },
    routines,
    tray: tray && buildGptFoodSnapshot(tray.ctx),
    goals,
    foods,
    garminAiConsent: garminAiConsentGranted(),
  };
}

/** Calls the listener whenever the snapshot may have changed. Returns a function that stops it. */
export function subscribeLiveState(listener: () => void): () => void {
  const stores = [activeWorkoutStore, workoutViewStore, restStore, appPlace, voiceLists, shownDiaryDay];
  const stops = [
    ...stores.map((store) => store.subscribe(listener)),
    mealQueue.subscribe(listener),
    subscribeGarminAiConsent(listener),
  ];
  return () => stops.forEach((stop) => stop());
}
