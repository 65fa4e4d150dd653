import { respondToCoachingInvitation } from '@corvanta/shared/src/api/client/respondToCoachingInvitation.generated';
import {
  buildInviteResponse,
  COACHING_CONSENT_PROMISE,
  coachingSharedSummary,
  invitePreview,
} from '@corvanta/shared/src/coaching/coachingConsent';
import type { CoachingRelationship } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ConsentList } from '../consent/ConsentList';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useRefreshCoaching } from '../data/useRefreshCoaching';

/** A coach asks. What they would see stands in a sheet, above the answer. */
export function InvitationCard({ invitation }: { invitation: CoachingRelationship }) {
  const { t } = useLocalization();
  const { coachName: name, coachUserName, coachPhotoUrl } = invitePreview(invitation);
  const [isReading, setReading] = useState(false);
  const { refreshWithForms } = useRefreshCoaching();
  const { guard, isBusy } = useSubmitGuard();
  const respond = (accept: boolean) =>
    guard(async () => {
      try {
        const { data: settled } = await respondToCoachingInvitation(
          invitation.id,
          buildInviteResponse(accept),
        );
        setReading(false);
        await refreshWithForms();
        if (!accept) return;
        // The coach may have withdrawn it in the meantime.
        if (settled.status === 'ACTIVE') toast.success(t('{name} is your coach now', { name }));
        else toast.error(t('This invitation is no longer there.'));
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t send your answer. Try again.')));
      }
    });
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Avatar uri={coachPhotoUrl} name={name} isNamed size={48} />
        <View style={styles.texts}>
          <Text variant="h4">{t('{name} would like to coach you', { name })}</Text>
          {coachUserName && (
            <Text variant="bodySmall" color="textSecondary">
              @{coachUserName}
            </Text>
          )}
        </View>
      </View>
      <Text variant="bodySmall" color="textSecondary">
        {t('They would see your {things}.', { things: coachingSharedSummary(t) })}
      </Text>
      <View style={styles.buttons}>
        <Button
          variant="secondary"
          title={t('No, thanks')}
          disabled={isBusy}
          onPress={() => respond(false)}
        />
        <Button flex={1} title={t('Have a look')} onPress={() => setReading(true)} />
      </View>
      <BottomSheet
        visible={isReading}
        onClose={() => setReading(false)}
        title={t('{name} would like to coach you', { name })}
        showCloseButton
      >
        <ScrollView contentContainerStyle={styles.sheet}>
          <ConsentList />
          <Text variant="bodySmall" color="textSecondary" align="center">
            {t(COACHING_CONSENT_PROMISE)}
          </Text>
          <Button size="lg" title={t('Accept')} loading={isBusy} onPress={() => respond(true)} />
        </ScrollView>
      </BottomSheet>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  sheet: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
});
