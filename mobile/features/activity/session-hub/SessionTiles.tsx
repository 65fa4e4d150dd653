import { getActivity, ICON_LIST, isRecordableActivity } from '@corvanta/shared/src/activity/catalogue';
import { StyleSheet } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { TileGrid } from '#/components/lists/TileGrid';
import { PressableScale } from '#/components/press/PressableScale';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { navigateToActivityRecorder } from '../launcher/navigateToActivityRecorder';
import { useLastRecorded } from '../launcher/useLastRecorded';

const COUNT = 6;
const ICON = 64;
const LEAST_WIDTH = 96;

/** The sessions that somebody records most lately, then the most popular ones. */
export function SessionTiles() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const own = useLastRecorded();
  const offered = [...new Set([...own.keys(), ...ICON_LIST.map(({ id }) => id)])]
    .filter((id) => isRecordableActivity(id) && getActivity(id)?.gps === false)
    .slice(0, COUNT);
  return (
    <TileGrid leastWidth={LEAST_WIDTH}>
      {offered.flatMap((id) => {
        const activity = getActivity(id);
        if (!activity) return [];
        const label = t(activity.label);
        return (
          <PressableScale
            key={id}
            haptic="selection"
            accessibilityLabel={t('Start {activity}', { activity: label })}
            onPress={() => navigateToActivityRecorder(navigation, id)}
            style={styles.tile}
          >
            <ActivityIcon name={id} size={ICON} />
            <Text variant="labelSmall" align="center" numberOfLines={2}>
              {label}
            </Text>
          </PressableScale>
        );
      })}
    </TileGrid>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
});
