import { type ComponentProps, useEffect, useRef } from 'react';
import { type StyleProp, TextInput, type TextStyle } from 'react-native';
import { useLatest } from '#/hooks/useLatest';
import { holdField } from './leaveField';

type InputTextStyle = Pick<TextStyle, 'fontSize' | 'fontWeight' | 'color' | 'textAlign'>;

export interface NativeTextInputProps extends ComponentProps<typeof TextInput> {
  /** How the typed text looks; `style` wins where both set something. */
  textStyle?: InputTextStyle | undefined;
  style?: StyleProp<TextStyle>;
  /** Stores what was typed: when the field or the app is left, before a button acts, and when the field goes away. */
  onLeave?: (() => void) | undefined;
}

/** The platform's text field with the look of its text apart. */
export function NativeTextInput({
  textStyle,
  style,
  onLeave,
  onChangeText,
  onBlur,
  ...props
}: NativeTextInputProps) {
  const latestLeave = useLatest(onLeave);
  const leave = useRef<() => void>(undefined);
  useEffect(() => () => leave.current?.(), []);
  // The browser's field only knows the older name for keeping the focus.
  const keepsFocus = props.submitBehavior === 'submit' && { blurOnSubmit: false };
  return (
    <TextInput
      {...keepsFocus}
      // Once something is typed, Android says that in place of the field's name.
      accessibilityHint={props.value === '' ? undefined : (props.accessibilityLabel ?? props.placeholder)}
      {...props}
      onChangeText={(text) => {
        if (onLeave) leave.current = holdField(() => latestLeave.current?.());
        onChangeText?.(text);
      }}
      onBlur={(event) => {
        leave.current?.();
        onBlur?.(event);
      }}
      style={textStyle ? [pickTextStyle(textStyle), style] : style}
    />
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
