import { deletePoopLog } from '@corvanta/shared/src/api/client/deletePoopLog.generated';
import { bristolLabel, ratingLabel, VISIBILITY_OPTIONS } from '@corvanta/shared/src/drops/dropOptions';
import type { PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { BristolShape } from '../pieces/BristolShape';
import { MetaLine, RatingMeter } from '../pieces/pieces';
import { useRevalidatePoopData } from '../poopData';
import { closePoopPane } from '../poopPane';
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
      {isOwner && <DeleteDrop poopLogId={log.poopLogId} />}
    </ScrollView>
  );
}

function DeleteDrop({ poopLogId }: Pick<PoopLog, 'poopLogId'>) {
  const { t } = useLocalization();
  const revalidatePoopData = useRevalidatePoopData();
  const [isAsked, setAsked] = useState(false);
  const remove = async () => {
    setAsked(false);
    try {
      await deletePoopLog(poopLogId);
      closePoopPane();
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('That could not be changed'), t('Check your connection and try again.'));
    }
    revalidatePoopData();
  };
  return (
    <>
      <Button variant="secondary" icon="trash-outline" title={t('Delete')} onPress={() => setAsked(true)} />
      <ConfirmDialog
        open={isAsked}
        destructive
        title={t('Delete this entry?')}
        confirmText={t('Delete')}
        onConfirm={remove}
        onClose={() => setAsked(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.lg },
  card: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xl },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
