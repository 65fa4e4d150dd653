import { inviteToGoalInstance } from '@corvanta/shared/src/api/client/inviteToGoalInstance.generated';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface InviteSheetProps {
  goalInstanceId: string;
  visible: boolean;
  onClose: () => void;
}

/** Asks somebody to keep the goal too. */
export function InviteSheet({ goalInstanceId, visible, onClose }: InviteSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Invite to this goal')} keyboardAvoiding>
      <InviteForm goalInstanceId={goalInstanceId} />
    </BottomSheet>
  );
}

function InviteForm({ goalInstanceId }: Pick<InviteSheetProps, 'goalInstanceId'>) {
  const { t } = useLocalization();
  const { fields, change, forget, draftId } = useDraft(`goalInvitation:${goalInstanceId}`, { text: '' });
  const { text } = fields;
  const [status, setStatus] = useState('');
  const { guard, isBusy: isSending } = useSubmitGuard(draftId);
  const name = text.trim().replace(/^@/, '');
  const send = () =>
    guard(async () => {
      if (!name) return;
      setStatus('');
      try {
        await inviteToGoalInstance(goalInstanceId, { username: name });
        setStatus(t('Invited @{name} 🎉', { name }));
        forget();
      } catch (failure) {
        reportUnexpected(failure);
        setStatus(t('Couldn’t invite @{name}', { name }));
      }
    });
  return (
    <View style={styles.content}>
      <Text color="textSecondary">
        {t('Invite a friend by username: they’ll get a request to join and track this goal with you.')}
      </Text>
      <FormInput
        value={text}
        onChangeText={(typed) => change({ text: typed })}
        accessibilityLabel={t('Username')}
        placeholder={t('username')}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="send"
        onSubmitEditing={() => void send()}
      />
      {status ? (
        <LiveRegion>
          <Text>{status}</Text>
        </LiveRegion>
      ) : null}
      <Button title={t('Invite')} loading={isSending} disabled={!name} onPress={send} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
});
