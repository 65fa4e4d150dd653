import type { RecordedRun } from '@corvanta/shared/src/activity/RecordedRun';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { spacing } from '#/components/type/tokens';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getActiveRunDraft, useActiveRunDraft } from '../recording/activeRunDraft';
import { RecorderScreen, type RecorderScreenProps } from './RecorderScreen';
import { CloseChip } from './parts/TopChip';
import { SavedView } from './saving/SavedView';
import { SaveForm } from './saving/SaveForm';
import { showRecorder } from './shownRecorder';

export type RunRecorderProps = Omit<RecorderScreenProps, 'draft'>;

/**
 * Records runs, rides and walks on the map. It shows whatever the recording is at, so it can be left and opened again
 * at any time.
 */
export function RunRecorder(props: RunRecorderProps) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack();
  const draft = useActiveRunDraft();
  // What the app left behind when it was closed must be known before anything new can begin.
  const { value: isKnown = false } = useLoaded(async () => {
    await getActiveRunDraft();
    return true;
  });
  const [saved, setSaved] = useState<RecordedRun | null>(null);
  useEffect(showRecorder, []);
  return (
    <ThemedBackground>
      {saved ? (
        <SavedView run={saved} onDone={goBack} />
      ) : draft?.phase === 'finished' ? (
        <SaveForm draft={draft} onSaved={setSaved} />
      ) : (
        isKnown && <RecorderScreen {...props} draft={draft} />
      )}
      {!saved && <CloseChip top={top + spacing.md} label={t('Close the recorder')} onPress={goBack} />}
    </ThemedBackground>
  );
}
