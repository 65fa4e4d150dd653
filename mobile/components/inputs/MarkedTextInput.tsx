import { Text } from 'react-native';
import type { MarkedTextInputProps } from './markedText';
import { NativeTextInput } from './NativeTextInput';

/** A text field that colours what it understands while somebody types, and grows with it. */
export const MarkedTextInput = ({ runs, value: _value, ...props }: MarkedTextInputProps) => (
  <NativeTextInput multiline {...props}>
    {runs.map(({ text, start, style }) => (
      <Text key={start} style={style}>
        {text}
      </Text>
    ))}
  </NativeTextInput>
);
