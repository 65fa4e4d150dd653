import { activityGlyphName, activityMetaPills } from '@corvanta/shared/src/activity/activityTypes';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { formatDate } from '#/lib/localization/formatDate';
import { type Locale, toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActivityIdentityRow } from './ActivityIdentityRow';
import { ActivitySourcePill } from './ActivitySourcePill';
import { formatEndTime } from './formatEndTime';

interface ActivityHeadProps {
  activity: FitnessActivity;
  /** "Run", in the person's language. */
  label: string;
}

/** What it was, when, and where it was taken over from. */
export function ActivityHead({ activity, label }: ActivityHeadProps) {
  const { language } = useLocalization();
  const { activityType, activityId, source } = activity;
  const dances = activityType === 'DANCE' ? activityMetaPills(activity) : [];
  return (
    <ActivityIdentityRow
      glyph={activityGlyphName(activityType, activityId)}
      label={[label, ...dances].join(' · ')}
      dateLabel={momentText(activity, language)}
      trailing={<ActivitySourcePill source={source} />}
    />
  );
}

/** "Fri, Mar 6 · 7:10 AM – 7:41 AM", with the year when it is another one. */
function momentText({ startedAt, endedAt }: FitnessActivity, language: Locale): string {
  const start = new Date(startedAt);
  const isThisYear = start.getFullYear() === new Date().getFullYear();
  const day = formatDate(start, language, {
    ...(isThisYear ? { weekday: 'short' } : { year: 'numeric' }),
    day: 'numeric',
    month: 'short',
  });
  const time = start.toLocaleTimeString(toDeviceLocale(language), { hour: 'numeric', minute: '2-digit' });
  return `${day} · ${time} – ${formatEndTime(startedAt, endedAt, language)}`;
}
