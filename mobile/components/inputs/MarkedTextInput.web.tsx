import { StyleSheet, Text, type TextInputKeyPressEvent, View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import type { MarkedTextInputProps } from './markedText';
import { NativeTextInput } from './NativeTextInput';

/**
 * Browsers colour a field's text as a whole, so the coloured text stands behind a field whose own is invisible, and
 * makes room for both.
 */
export function MarkedTextInput({ runs, style, onKeyPress, ...props }: MarkedTextInputProps) {
  const { text: ink } = useThemeColors();
  const press = (event: TextInputKeyPressEvent) => {
    onKeyPress?.(event);
    const { key, isComposing } = event.nativeEvent as { key: string; isComposing?: boolean };
    if (key !== 'Enter' || isComposing || !props.onSubmitEditing) return;
    // A field of several lines would begin a new one.
    event.preventDefault();
    props.onSubmitEditing(event as never);
  };
  return (
    <View>
      <Text aria-hidden style={[style, styles.shown, { color: ink }]}>
        {runs.map(({ text, start, style: look }) => (
          <Text key={start} style={look}>
            {text}
          </Text>
        ))}
      </Text>
      <NativeTextInput
        {...props}
        multiline
        onKeyPress={press}
        style={[style, styles.field, { caretColor: ink } as object]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  shown: { pointerEvents: 'none' },
  field: { position: 'absolute', inset: 0, overflow: 'hidden', color: 'transparent' },
});
