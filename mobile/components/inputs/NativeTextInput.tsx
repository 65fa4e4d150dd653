import type { ComponentProps } from 'react';
import { type StyleProp, TextInput, type TextStyle } from 'react-native';

type InputTextStyle = Pick<TextStyle, 'fontSize' | 'fontWeight' | 'color' | 'textAlign'>;

export interface NativeTextInputProps extends ComponentProps<typeof TextInput> {
  /** How the typed text looks; `style` wins where both set something. */
  textStyle?: InputTextStyle | undefined;
  style?: StyleProp<TextStyle>;
}

/** The platform's text field with the look of its text apart. */
export function NativeTextInput({ textStyle, style, ...props }: NativeTextInputProps) {
  // The browser's field only knows the older name for keeping the focus.
  const keepsFocus = props.submitBehavior === 'submit' && { blurOnSubmit: false };
  return (
    <TextInput {...keepsFocus} {...props} style={textStyle ? [pickTextStyle(textStyle), style] : style} />
  );
}

function pickTextStyle({ fontSize, fontWeight, color, textAlign }: InputTextStyle): InputTextStyle {
  return {
    ...(fontSize !== undefined && { fontSize }),
    ...(fontWeight !== undefined && { fontWeight }),
    ...(color !== undefined && { color }),
    ...(textAlign !== undefined && { textAlign }),
  };
}
