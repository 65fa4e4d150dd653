import { Text } from 'react-native';
import type { MarkedTextInputProps } from './markedText';
import { NativeTextInput } from './NativeTextInput';

/** A text field that colours what it understands while somebody types. */
export const MarkedTextInput = ({ runs, value: _value, ...props }: MarkedTextInputProps) => (
  <NativeTextInput {...props}>
    {runs.map(({ text, start, style }) => (
      <Text key={start} style={style}>
        {text}
      </Text>
    ))}
  </NativeTextInput>
);
