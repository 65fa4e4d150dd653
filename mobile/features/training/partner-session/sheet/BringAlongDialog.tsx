/*
 * Puts a three-way choice to somebody who is about to join a session while having a workout open.
 * The question carries both the session and the number of logged sets, and its presence is what
 * opens the dialog. The answer hands the session id back, so the caller need not remember it.
 */
import { Button } from '#/components/kit/Button';
import { Dialog } from '#/components/dialog/Dialog';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface BringAlongDialogProps {
  question: { sessionId: string; loggedSets: number } | null;
  onAnswer: (sessionId: string, bringsOwn: boolean) => void;
  onClose: () => void;
}

/** Asks somebody with a workout of their own what becomes of it. */
export function BringAlongDialog({ question, onAnswer, onClose }: BringAlongDialogProps) {
  const { t } = useLocalization();
  // The hooks and the dialog render without a question too, so both values need a fallback. The
  // buttons would pass the empty id only while the dialog is closed.
  const { sessionId = '', loggedSets = 0 } = question ?? {};
  // One set has its own sentence because the counted one is worded for several: 0 says that
  // nothing is lost, 1 names the set, 4 gives "the 4 sets".
  const description =
    loggedSets === 0
      ? t(
          'Then everybody has yours, too. You have logged nothing yet, so nothing is lost if you take theirs.',
        )
      : loggedSets === 1
        ? t('Then everybody has yours, too. If you take theirs, the set that you have logged is gone.')
        : t(
            'Then everybody has yours, too. If you take theirs, the {count} sets that you have logged are gone.',
            { count: loggedSets },
          );
  return (
    <Dialog
      open={question !== null}
      title={t('Bring your exercises along?')}
      description={description}
      onDismiss={onClose}
    >
      <View style={styles.answers}>
        <Button title={t('Bring mine along')} onPress={() => onAnswer(sessionId, true)} />
        <Button
          variant={loggedSets > 0 ? 'danger' : 'secondary'}
          title={t('Take theirs')}
          onPress={() => onAnswer(sessionId, false)}
        />
        <Button variant="outline" title={t('Cancel')} onPress={onClose} />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({ answers: { flex: 1, gap: spacing.sm } });
