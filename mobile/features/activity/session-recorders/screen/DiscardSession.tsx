import type { SessionDraft } from '@corvanta/shared/src/activity/recording/SessionDraft';
import { useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { RoundButton } from '#/components/press/RoundButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { removeMediaFile } from '#/features/activity/finished-recordings/mediaFiles';
import { clearSessionDraft } from '../../recording/sessionDrafts';

/** Throws a session away, once its owner has said so twice. */
export function DiscardSession({ draft: { activityId, media = [] } }: { draft: SessionDraft }) {
  const { t } = useLocalization();
  const { surface, text } = useThemeColors();
  const goBack = useGoBack();
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <RoundButton
        icon="trash-outline"
        label={t('Discard')}
        size={64}
        fill={surface}
        ink={text}
        onPress={() => setAsking(true)}
      />
      <ConfirmDialog
        open={isAsking}
        destructive
        title={t('Discard this session?')}
        description={t('What was recorded is gone for good.')}
        confirmText={t('Discard')}
        onClose={() => setAsking(false)}
        onConfirm={() => {
          goBack();
          clearSessionDraft(activityId);
          media.forEach((medium) => void removeMediaFile(medium));
        }}
      />
    </>
  );
}
