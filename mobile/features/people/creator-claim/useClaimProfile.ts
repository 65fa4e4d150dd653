import { claimCreatorProfile } from '@corvanta/shared/src/api/client/claimCreatorProfile.generated';
import { useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { CREATOR_SUPPORT_EMAIL } from '#/lib/links/claimLinks';
import { useLocalization } from '#/lib/localization/useLocalization';
import { addAuthBreadcrumb, reportAuthAnomaly, reportAuthFailure } from '#/lib/session/authReports';
import { useAuth } from '#/lib/session/useAuth';
import { clearPendingClaim } from './pendingClaim';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type ClaimSheetStep = 'confirm' | 'claiming' | 'success';

interface Claim {
  claimCode: string;
  userName: string | null;
  onClose: () => void;
  /** The code leads nowhere any more. */
  onDead: () => void;
}

const NOTE = { note: 'profile-screen' };

/** Takes over a prepared profile. */
export function useClaimProfile({ claimCode, userName, onClose, onDead }: Claim) {
  const { t } = useLocalization();
  const { refreshCurrentUser } = useAuth();
  const [step, setStep] = useState<ClaimSheetStep>('confirm');
  const [claimed, setClaimed] = useState<{ userName: string | null; creatorProfileId: string | null }>();
  const isClaiming = useRef(false);

  const claim = async () => {
    if (isClaiming.current) return;
    isClaiming.current = true;
    setStep('claiming');
    addAuthBreadcrumb('claim:attempt', { source: 'profile-screen' });
    try {
      const { data } = await claimCreatorProfile({ claimCode });
      clearPendingClaim();
      await refreshCurrentUser().catch(reportUnexpected);
      setClaimed({
        userName: data.adoptedUsername ?? userName,
        creatorProfileId: data.profile?.creatorProfileId ?? null,
      });
      setStep('success');
    } catch (failure) {
      setStep('confirm');
      explain(failure);
    } finally {
      isClaiming.current = false;
    }
  };

  const explain = (failure: unknown) => {
    const email = CREATOR_SUPPORT_EMAIL;
    const status = getFailureStatus(failure);
    if (status === 409) reportAuthAnomaly('claim', 'valid preview raced to conflict', NOTE);
    else reportAuthFailure('claim', failure, NOTE);
    if (status !== 409 && status !== 404 && status !== 400) {
      toast.error(t('Could not claim the profile. Check your connection and try again.'));
      return;
    }
    toast.error(
      status === 409
        ? t('This profile was just claimed by someone else. Email {email} if that is wrong.', { email })
        : t('This invite link is no longer active. Email {email} for a fresh one.', { email }),
    );
    onClose();
    onDead();
  };
  return { step, claim, claimed };
}
