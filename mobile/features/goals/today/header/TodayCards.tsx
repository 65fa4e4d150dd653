import { View } from 'react-native';
import { todayPlaces } from '#/features/goals/today-places/todayPlaces';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { cardHeights, rememberCoachHeight } from './cardHeights';
import { SleepRecoveryCard } from './SleepRecoveryCard';
import { TodayNutritionBar } from './TodayNutritionBar';
import { TodayUpNext } from './TodayUpNext';
import { TodayVitals } from './TodayVitals';

/** What a day holds. What to do next is about now, and leaves the page on other days. */
export function TodayCards({ day, today }: { day: string; today: string }) {
  const { coach: Coach, gyms: Gyms } = todayPlaces.use();
  const hasNutrition = useIsWorkspaceEnabled('nutrition');
  return (
    <>
      {day === today && (
        <>
          {Coach ? <Coach onHeight={rememberCoachHeight} /> : <CoachPlace />}
          <TodayUpNext />
        </>
      )}
      <SleepRecoveryCard day={day} today={today} />
      {hasNutrition && <TodayNutritionBar day={day} today={today} />}
      <TodayVitals day={day} />
      {Gyms && day === today && <Gyms />}
    </>
  );
}

/** Coaching comes a moment after the page. Nothing below its card moves then. */
function CoachPlace() {
  const height = useExternalStore(cardHeights).coach;
  return height ? <View style={{ height }} /> : null;
}
