import {
  formatEffortTime,
  formatSegmentDistance,
} from '@corvanta/shared/src/activity/segments/segmentFormat';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { PillBadge } from '#/components/pill/PillBadge';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useActivityEfforts } from './useSegments';

/** The segments that an activity has passed, with its times. Nothing while there are none. */
export function ActivitySegments({ fitnessActivityId }: { fitnessActivityId: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const { data: efforts = [] } = useActivityEfforts(fitnessActivityId);
  if (efforts.length === 0) return null;
  return (
    <Card>
      <Text variant="h4" role="heading">
        {t('Segments')}
      </Text>
      {efforts.map(({ segment, elapsedSeconds, timingMethod, isPersonalBest }) => (
        <ListItem
          key={segment.segmentId}
          padding="px-0 py-3"
          title={segment.name}
          subtitle={formatSegmentDistance(segment.distanceMeters, isImperial)}
          right={
            <View style={styles.time}>
              {isPersonalBest && <PillBadge icon="trophy" label={t('PB')} />}
              <Text variant="numberSmall">{formatEffortTime(elapsedSeconds, timingMethod)}</Text>
            </View>
          }
          onPress={() => navigation.navigate('SegmentDetail', { segmentId: segment.segmentId })}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
