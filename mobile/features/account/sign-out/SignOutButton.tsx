import { inTime } from '@corvanta/shared/src/utils/inTime';
import { useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { optional } from '#/db/optional';
import { isOnline } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { sendUnsentRecords } from '#/lib/session/unsentRecords';
import { hasUnsentChanges } from './hasUnsentChanges';
import { useUnsentChanges } from './useUnsentChanges';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const PATIENCE_MS = 5000;

/** Signs the person out. What they logged is sent first, or they learn that it stays on this device. */
export function SignOutButton() {
  const { t } = useLocalization();
  const { signOut } = useAuth();
  const hasUnsent = useUnsentChanges();
  const [step, setStep] = useState<'rest' | 'sending' | 'asking'>('rest');

  const leave = async () => {
    if (!hasUnsent) return signOut();
    setStep('sending');
    const isSent = await sendChanges();
    if (isSent) return signOut();
    setStep('asking');
  };
  return (
    <>
      <Button
        title={t('Sign out')}
        variant="secondary"
        disabled={hasUnsent === null}
        loading={step === 'sending'}
        onPress={leave}
      />
      <ConfirmDialog
        open={step === 'asking'}
        title={t('Some changes are only on this device')}
        description={t('They couldn’t be sent yet. They wait here until you sign in on this device again.')}
        confirmText={t('Sign out')}
        cancelText={t('Stay')}
        onConfirm={signOut}
        onClose={() => setStep('rest')}
      />
    </>
  );
}

async function sendChanges(): Promise<boolean> {
  if (isOnline()) {
    const sent = Promise.all([optional.syncDatabase().catch(reportUnexpected), sendUnsentRecords()]);
    await inTime(sent, PATIENCE_MS, () => {});
  }
  return !(await hasUnsentChanges());
}
