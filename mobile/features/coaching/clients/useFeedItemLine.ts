import { sayActivityTitle } from '@corvanta/shared/src/activity/sayActivityTitle';
import { formatCoachBodyWeight } from '@corvanta/shared/src/coaching/client/formatCoachBodyWeight';
import type { CoachingFeedItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { daysBetween, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { dayText } from '#/lib/localization/dayText';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** Says in one line what a client has logged, and on which day. */
export function useFeedItemLine() {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  return ({ kind, title, weightKg, at }: CoachingFeedItem): string => {
    const said = kind === 'ACTIVITY' && sayActivityTitle(title);
    const what =
      kind === 'WEIGH_IN'
        ? formatCoachBodyWeight(weightKg ?? 0, measurementSystem)
        : (said && t(said)) || title?.trim() || (kind === 'WORKOUT' ? t('Workout') : t('Activity'));
    const date = new Date(at);
    const daysAgo = daysBetween(toLocalYmd(date), toLocalYmd());
    const day = daysAgo <= 0 ? t('Today') : daysAgo === 1 ? t('Yesterday') : dayText(date, language);
    return t('{day}: {activity}', { day, activity: what });
  };
}
