import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { creatorSupportMailto } from '#/lib/links/claimLinks';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { openLink } from '#/platform/links/links';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { confirmPendingClaim, pendingClaim } from './pendingClaim';
import { useClaimProfile } from './useClaimProfile';
import { useClaimStatus } from './useClaimStatus';

/** A profile that waits for its owner, and the way for them to take it over. */
export function ClaimCard({ profile }: { profile: PublicProfile }) {
  const { t } = useLocalization();
  const claimCode = useExternalStore(pendingClaim)?.claimCode;
  const { status, markInviteDead } = useClaimStatus(claimCode, profile);
  const [isOpen, setIsOpen] = useState(false);
  // The code outlives its use, so that the sheet can say how it went.
  const [usedCode, setUsedCode] = useState('');
  const name = getCreatorDisplayName(profile, t('Somebody'));
  useEffect(() => {
    if (status === 'claimable') confirmPendingClaim(Date.now());
  }, [status]);
  const write = async () => {
    try {
      await openLink(creatorSupportMailto(profile.userName));
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('Could not open link'), t('Please try again.'));
    }
  };
  const sheet = (
    <ClaimSheet
      profile={profile}
      claimCode={usedCode}
      visible={isOpen}
      onClose={() => setIsOpen(false)}
      onDead={markInviteDead}
    />
  );
  if (status === 'none') return sheet;
  if (status === 'checking') return <Bone height={120} borderRadius={16} />;
  const isClaimable = status === 'claimable';
  return (
    <Card style={styles.card}>
      <Text variant="h4">
        {isClaimable ? t('This profile is yours to take') : t('Reserved for {name}', { name })}
      </Text>
      <Text color="textSecondary">
        {isClaimable
          ? t('Its programs, workouts, followers and name pass to you.')
          : t('It stands ready until {name} joins. Is that you? Write to us.', { name })}
      </Text>
      {isClaimable ? (
        <Button
          title={t('This is me')}
          onPress={() => {
            setUsedCode(claimCode ?? '');
            setIsOpen(true);
          }}
        />
      ) : (
        <Button variant="secondary" icon="mail-outline" title={t('Write to us')} onPress={write} />
      )}
      {sheet}
    </Card>
  );
}

interface ClaimSheetProps {
  profile: PublicProfile;
  claimCode: string;
  visible: boolean;
  onClose: () => void;
  onDead: () => void;
}

function ClaimSheet({ profile, claimCode, visible, onClose, onDead }: ClaimSheetProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { userName = null, profilePhoto } = profile;
  const { step, claim, claimed } = useClaimProfile({ claimCode, userName, onClose, onDead });
  const isDone = step === 'success';
  const name = claimed?.userName ?? userName ?? '';
  const finish = () => {
    onClose();
    navigation.popTo('MainTabs', { screen: 'ProfileTab' });
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={isDone ? finish : onClose}
      title={isDone ? t('Welcome, @{name}', { name }) : t('Take over @{name}?', { name })}
      showCloseButton
    >
      <View style={styles.sheet}>
        <Avatar size={88} uri={profilePhoto?.fileUrl} name={getCreatorDisplayName(profile, '')} />
        <Text align="center" color="textSecondary">
          {isDone
            ? t('Everything that was prepared for you is in your profile now.')
            : t('Your account gets this name, with its programs, workouts and followers.')}
        </Text>
        <Button
          size="lg"
          title={isDone ? t('To your profile') : t('Claim it')}
          loading={step === 'claiming'}
          onPress={isDone ? finish : claim}
          style={styles.button}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  sheet: { alignItems: 'center', gap: spacing.lg, padding: spacing.lg },
  button: { width: '100%' },
});
