import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useEffect, useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useQuietMoment } from '#/components/sheet/quietMoment';
import { useGetCreatorProfileClaimPreview } from '#/lib/api/hooks/useGetCreatorProfileClaimPreview.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { confirmPendingClaim, pendingClaim } from './pendingClaim';

/** The link itself may have opened the profile already. */
const PATIENCE_MS = 4000;

/** Leads people to the profile that waits for them, when they had to sign up first. */
export function ClaimInvitation() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const claim = useExternalStore(pendingClaim);
  const [isPatient, setIsPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  const isWanted = claim !== null && claim.confirmedAt === undefined && !isPatient;
  const { data } = useGetCreatorProfileClaimPreview(claim?.claimCode ?? '', { shouldFetch: isWanted });
  const profile = data?.data.valid ? data.data.profile : null;
  const isOpen = useQuietMoment(isWanted && profile !== null);
  const name = getCreatorDisplayName(profile, t('Somebody'));
  return (
    <ConfirmDialog
      open={isOpen}
      title={t('A profile waits for you')}
      description={t('The profile of {name} was prepared for you, with everything in it.', { name })}
      confirmText={t('Have a look')}
      cancelText={t('Later')}
      onConfirm={() => {
        confirmPendingClaim(Date.now());
        if (profile) {
          const { creatorProfileId } = profile;
          navigation.navigate('CreatorProfile', { creatorProfileId, initialProfile: profile });
        }
      }}
      onClose={() => confirmPendingClaim(Date.now())}
    />
  );
}
