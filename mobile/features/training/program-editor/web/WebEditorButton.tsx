import { useState } from 'react';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openLink } from '#/platform/links/links';
import { webEditorOrigin } from '#/lib/links/webEditorOrigin';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createProgramEditorSignInUrl } from './createProgramEditorSignInUrl';

/** Goes on in the web editor, where there is one. */
export function WebEditorButton({ programId }: { programId: string }) {
  const { t } = useLocalization();
  const [isOpening, setIsOpening] = useState(false);
  if (!webEditorOrigin()) return null;
  const open = async () => {
    setIsOpening(true);
    try {
      await openLink(await createProgramEditorSignInUrl(programId));
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('The web editor could not be opened'), t('Please try again.'));
    } finally {
      setIsOpening(false);
    }
  };
  return (
    <ScreenHeaderButton
      icon="desktop-outline"
      accessibilityLabel={t('Edit on the web')}
      disabled={isOpening}
      onPress={open}
    />
  );
}
