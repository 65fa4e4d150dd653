import { bristolLabel, ratingLabel, VISIBILITY_OPTIONS } from '@corvanta/shared/src/drops/dropOptions';
import type { PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BristolShape } from '../pieces/BristolShape';
import { MetaLine, RatingMeter } from '../pieces/pieces';
import { DropReactionToggle } from './DropReactionToggle';

/** One drop, with all that was said about it. */
export function DropDetail({ log, accent }: { log: PoopLog; accent: string }) {
  const { t, language } = useLocalization();
  const { creatorProfile, bristolType, rating, durationSeconds, locationName, isOwner, visibility } = log;
  const seenBy = VISIBILITY_OPTIONS.find(({ value }) => value === visibility);
  const type = bristolLabel(bristolType);
  const name = getCreatorDisplayName(creatorProfile, t('Somebody'));
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card style={styles.card}>
        {creatorProfile && (
          <View style={styles.person}>
            <Avatar uri={creatorProfile.profilePhoto?.fileUrl} name={name} isNamed size={36} />
            <Text variant="label">{name}</Text>
          </View>
        )}
        <BristolShape type={bristolType} />
        <Text variant="h2">{type && t(type)}</Text>
        <RatingMeter rating={rating} width={160} height={6} />
        <Text color="textSecondary">{t(ratingLabel(rating))}</Text>
        <MetaLine
          parts={[
            historyTimestamp(log.loggedAt, t, toDeviceLocale(language)),
            durationSeconds ? clockText(durationSeconds) : null,
            locationName,
          ]}
        />
        {isOwner ? (
          <MetaLine
            parts={[
              seenBy && t(seenBy.hint),
              log.reactionCount === 1 ? t('1 salute') : t('{count} salutes', { count: log.reactionCount }),
            ]}
          />
        ) : (
          <DropReactionToggle log={log} accent={accent} />
        )}
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingTop: spacing.lg },
  card: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xl },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
