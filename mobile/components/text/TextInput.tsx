import { TextInput as NativeTextInput, type TextInputProps } from 'react-native';
import { defaultTextStyle } from './Text';

/** Every text field of the app, in place of React Native's own. */
export const TextInput = ({ style, ...props }: TextInputProps) => (
  <NativeTextInput {...props} style={[defaultTextStyle, style]} />
);
