import { StyleSheet, Text, View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import type { MarkedTextInputProps } from './markedText';
import { NativeTextInput } from './NativeTextInput';

/** Browsers colour a field's text as a whole, so the coloured text stands behind a field whose own is invisible. */
export function MarkedTextInput({ runs, style, ...props }: MarkedTextInputProps) {
  const { text: ink } = useThemeColors();
  return (
    <View>
      <Text aria-hidden style={[style, styles.behind, { color: ink }]}>
        {runs.map(({ text, start, style: look }) => (
          <Text key={start} style={look}>
            {text}
          </Text>
        ))}
      </Text>
      <NativeTextInput {...props} style={[style, styles.field, { caretColor: ink } as object]} />
    </View>
  );
}

const styles = StyleSheet.create({
  behind: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  field: { color: 'transparent' },
});
