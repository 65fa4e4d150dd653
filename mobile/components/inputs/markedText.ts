import type { TextStyle } from 'react-native';
import type { NativeTextInputProps } from './NativeTextInput';

export interface MarkedRun {
  text: string;
  /** Where it begins in the whole text. */
  start: number;
  style?: Pick<TextStyle, 'color' | 'fontWeight'>;
}

export interface MarkedTextInputProps extends Omit<NativeTextInputProps, 'children'> {
  /** The typed text in pieces, each in its own colour. */
  runs: readonly MarkedRun[];
}
