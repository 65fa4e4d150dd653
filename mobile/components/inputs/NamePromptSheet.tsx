import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Button } from '../kit/Button';
import { BottomSheet } from '../sheet/BottomSheet';
import { spacing } from '../type/tokens';
import { FormInput } from './FormInput';

interface NamePromptSheetProps {
  visible: boolean;
  title: string;
  label?: string | undefined;
  placeholder?: string | undefined;
  initialValue?: string | undefined;
  confirmText?: string | undefined;
  maxLength?: number | undefined;
  onClose: () => void;
  /** Gets the trimmed name once the sheet has closed. */
  onSubmit: (name: string) => void;
}

/** Asks for a name. A sheet closed in any other way than by saving submits nothing. */
export function NamePromptSheet({
  visible,
  title,
  label,
  placeholder,
  initialValue = '',
  confirmText,
  maxLength = 80,
  onClose,
  onSubmit,
}: NamePromptSheetProps) {
  const { t } = useLocalization();
  const [text, setText] = useState(initialValue);
  const [wasVisible, setWasVisible] = useState(visible);
  const pendingName = useRef('');
  const name = text.trim();

  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setText(initialValue);
  }

  useEffect(() => {
    // Reopened while it was still closing, the sheet never told that it had gone.
    if (visible) pendingName.current = '';
  }, [visible]);

  const save = () => {
    if (!name) return;
    pendingName.current = name;
    onClose();
  };
  const submitPending = () => {
    const pending = pendingName.current;
    pendingName.current = '';
    if (pending) onSubmit(pending);
  };

  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      onClosed={submitPending}
      title={title}
      maxHeight={0.6}
      keyboardAvoiding
    >
      <View style={styles.content}>
        <FormInput
          autoFocus
          label={label}
          accessibilityLabel={label ?? title}
          placeholder={placeholder}
          value={text}
          onChangeText={setText}
          maxLength={maxLength}
          returnKeyType="done"
          onSubmitEditing={save}
        />
        <Button title={confirmText ?? t('Save')} disabled={!name} onPress={save} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
