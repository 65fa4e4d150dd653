import { activityGlyphName, activityMetaPills } from '@corvanta/shared/src/activity/activityTypes';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { sportForActivityType, SPORTS } from '@corvanta/shared/src/activity/sports';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { RouteLine } from '#/components/route-line/RouteLine';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PageCover } from '#/shell/chrome/PageCover';
import { formatEndTime } from './formatEndTime';

export const COVER_HEIGHT = 320;
const LINE_HEIGHT = 176;
const LINE_HEIGHT_BESIDE = 112;
const ICON = 96;

interface ActivityCoverProps {
  activity: FitnessActivity | null;
  title: string;
  isPane: boolean;
  actions: ReactNode;
}

/** An activity's name below its way; without one, below what it was. */
export function ActivityCover({ activity, title, isPane, actions }: ActivityCoverProps) {
  const { t, language } = useLocalization();
  return (
    <PageCover
      height={COVER_HEIGHT}
      title={title}
      isPane={isPane}
      actions={actions}
      picture={
        <View style={[styles.picture, isPane && styles.pictureBeside]}>
          {activity && (
            <CoverPicture activity={activity} height={isPane ? LINE_HEIGHT_BESIDE : LINE_HEIGHT} />
          )}
        </View>
      }
    >
      {activity && (
        <>
          <View style={styles.line}>
            <Text variant="body" color="textOnImage">
              {momentText(activity, toDeviceLocale(language))}
            </Text>
            {activity.showInFeed || (
              <View role="img" accessibilityLabel={t('Only you can see this activity')}>
                <Icon name="eye-off-outline" size={16} color="textOnImage" />
              </View>
            )}
          </View>
          <Pills texts={activityMetaPills(activity)} />
        </>
      )}
    </PageCover>
  );
}

function CoverPicture({ activity, height }: { activity: FitnessActivity; height: number }) {
  const { activityType, activityId, routePolyline } = activity;
  if (!routePolyline?.trim()) {
    return <ActivityIcon name={activityGlyphName(activityType, activityId)} size={ICON} />;
  }
  // The cover is dark in every theme.
  const [, bright] = SPORTS[sportForActivityType(activityType)].ramp;
  return <RouteLine polyline={routePolyline} height={height} color={bright} strokeWidth={4} hasGlow />;
}

const Pills = ({ texts }: { texts: readonly string[] }) =>
  texts.length === 0 ? null : (
    <Text variant="labelSmall" color="textOnImage">
      {texts.join('  ·  ')}
    </Text>
  );

/** "Friday, 6 March · 7:10 AM – 7:41 AM" */
function momentText({ startedAt, endedAt }: FitnessActivity, locale: string): string {
  const start = new Date(startedAt);
  const day = start.toLocaleDateString(locale, { weekday: 'long', day: 'numeric', month: 'long' });
  const time = start.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' });
  return `${day} · ${time} – ${formatEndTime(startedAt, endedAt, locale)}`;
}

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: spacing['3xl'] },
  pictureBeside: { paddingTop: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
