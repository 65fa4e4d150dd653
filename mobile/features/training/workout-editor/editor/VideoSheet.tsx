import { withScheme } from '@corvanta/shared/src/utils/withScheme';
import { settleEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import { createVideoEntry } from '@corvanta/shared/src/training/workout/createVideoEntry';
import { takeUpEntries } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { spacing } from '#/components/type/tokens';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Nobody pastes a longer one. */
const LONGEST_LINK = 2000;

/** Takes a video into the workout, by its link. */
export function VideoSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Add a video')}
      subtitle={t('Then say which exercise it shows when, and train along.')}
      keyboardAvoiding
    >
      <LinkForm />
    </BottomSheet>
  );
}

const EMPTY = { link: '' };

function LinkForm() {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const { update } = useEntriesHolder();
  const { fields, change, forget } = useDraft('videoLink', EMPTY);
  const { link } = fields;
  const [isRefused, setIsRefused] = useState(false);
  const add = () => {
    const address = toAddress(link);
    setIsRefused(!address);
    if (!address) return;
    update((entries) =>
      settleEntries([
        ...entries,
        ...takeUpEntries([createVideoEntry(address, entries.length)], createUuidV4),
      ]),
    );
    forget();
    leave();
  };
  return (
    <View style={styles.content}>
      <FormInput
        label={t('Link to the video')}
        value={link}
        onChangeText={(typed) => change({ link: typed })}
        maxLength={LONGEST_LINK}
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        onSubmitEditing={add}
        error={isRefused ? t('That is no link to a video.') : null}
      />
      <Button size="lg" title={t('Add')} disabled={link.trim() === ''} onPress={add} />
    </View>
  );
}

function toAddress(link: string): string | null {
  const address = withScheme(link.trim());
  if (!URL.canParse(address)) return null;
  const { href, protocol, hostname } = new URL(address);
  return /^https?:$/.test(protocol) && hostname.includes('.') ? href : null;
}

const styles = StyleSheet.create({ content: { gap: spacing.lg, padding: spacing.lg } });
