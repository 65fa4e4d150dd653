import { View } from 'react-native';
import { todayPlaces } from '#/features/goals/today-places/todayPlaces';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { type CardName, cardHeights, rememberCoachHeight, rememberGymsHeight } from './cardHeights';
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
          {Coach ? <Coach onHeight={rememberCoachHeight} /> : <KeptPlace card="coach" />}
          <TodayUpNext />
        </>
      )}
      <SleepRecoveryCard day={day} today={today} />
      {hasNutrition && <TodayNutritionBar day={day} today={today} />}
      <TodayVitals day={day} />
      {day === today && (Gyms ? <Gyms onHeight={rememberGymsHeight} /> : <KeptPlace card="gyms" />)}
    </>
  );
}

/** Coaching and gyms come a moment after the page. Nothing below their cards moves then. */
function KeptPlace({ card }: { card: CardName }) {
  const height = useExternalStore(cardHeights)[card];
  return height ? <View style={{ height }} /> : null;
}
