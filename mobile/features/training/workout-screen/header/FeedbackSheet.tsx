import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';

interface FeedbackSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Sends a few words to the app's makers, together with its error reports. */
export function FeedbackSheet({ visible, onClose }: FeedbackSheetProps) {
  const { t } = useLocalization();
  const [text, setText] = useState('');
  const send = () => {
    reporter.captureMessage(text.trim(), { level: 'info', tags: { kind: 'feedback', feature: 'workout' } });
    setText('');
    onClose();
    toast.success(t('Thank you!'), t('Your feedback helps us make logging better.'));
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Feedback')} showCloseButton keyboardAvoiding>
      <View style={styles.body}>
        <FormInput
          label={t('What works, what gets in your way?')}
          value={text}
          onChangeText={setText}
          multiline
          numberOfLines={5}
        />
        <Button title={t('Send')} disabled={text.trim() === ''} onPress={send} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: spacing.lg, paddingTop: spacing.sm, gap: spacing.lg },
});
