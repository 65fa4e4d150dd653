import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { formatEffortTime } from '@corvanta/shared/src/activity/segments/segmentFormat';
import type { SegmentStanding } from '@corvanta/shared/src/activity/segments/Segment';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';

interface EffortLeaderboardRowProps {
  entry: SegmentStanding;
  isOwn: boolean;
  onPress: () => void;
}

/** Somebody's best time on a segment. Pressed, it opens the activity in which they set it. */
export function EffortLeaderboardRow({ entry, isOwn, onPress }: EffortLeaderboardRowProps) {
  const { t, language } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { rank, creatorProfile, elapsedSeconds, timingMethod, startedAt } = entry;
  const name = isOwn ? t('You') : getCreatorDisplayName(creatorProfile, t('Somebody'));
  const time = formatEffortTime(elapsedSeconds, timingMethod);
  const day = new Date(startedAt).toLocaleDateString(toDeviceLocale(language), { dateStyle: 'medium' });
  return (
    <PressableOpacity
      accessibilityLabel={`${rank}. ${name}, ${time}, ${day}`}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.row,
        { borderRadius: themeShape.radii.md },
        isOwn && { backgroundColor: colorWithOpacity(colors.primary, 0.12) },
      ]}
    >
      <View style={styles.rank}>
        {rank === 1 ? (
          <Icon name="trophy" size={18} color="warning" />
        ) : (
          <Text variant="label" color="textSecondary">
            {rank}
          </Text>
        )}
      </View>
      <Avatar
        uri={creatorProfile.profilePhoto?.fileUrl}
        thumbHash={creatorProfile.profilePhoto?.thumbHash}
        name={getCreatorDisplayName(creatorProfile, '')}
        size={36}
      />
      <View style={styles.texts}>
        <Text variant="bodyLarge" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {day}
        </Text>
      </View>
      <Text variant="numberSmall">{time}</Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.sm, minHeight: 56 },
  rank: { width: 24, alignItems: 'center' },
  texts: { flex: 1, minWidth: 0 },
});
