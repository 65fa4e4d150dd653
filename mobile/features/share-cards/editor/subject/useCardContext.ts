import { activityAsWorkout } from '@corvanta/shared/src/share-cards/data/activityAsWorkout';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { useMemo } from 'react';
import { useShownActivity } from '#/features/activity/privacy-zones/useShownActivity';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { CardSubject } from './CardSubject';
import { useWeekOf } from './useWeekOf';

/** All that looks and stickers can say of what the card is made for. */
export function useCardContext(subject: CardSubject): CardContext {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  const activity = useShownActivity(subject.kind === 'activity' ? subject.activity : null);
  const own = subject.kind === 'workout' ? subject.workout : null;
  const weeklyStats = useWeekOf(own);
  return useMemo(
    () => ({
      t,
      locale: toDeviceLocale(language),
      measurementSystem,
      workout: own ?? (activity ? activityAsWorkout(activity) : {}),
      activity,
      weeklyStats,
    }),
    [activity, language, measurementSystem, own, t, weeklyStats],
  );
}
