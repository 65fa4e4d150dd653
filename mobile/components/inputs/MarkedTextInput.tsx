import { Text } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import type { MarkedTextInputProps } from './markedText';
import { NativeTextInput } from './NativeTextInput';

/** A text field that colours what it understands while somebody types, and grows with it. */
export function MarkedTextInput({ runs, value: _value, style, ...props }: MarkedTextInputProps) {
  const { text: ink } = useThemeColors();
  return (
    <NativeTextInput multiline {...props} style={[{ color: ink }, style]}>
      {runs.map(({ text, start, style: look }) => (
        <Text key={start} style={look}>
          {text}
        </Text>
      ))}
    </NativeTextInput>
  );
}
