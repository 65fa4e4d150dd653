import { createContext, use } from 'react';
import { Text as NativeText, type TextProps, type TextStyle } from 'react-native';

/** Where nothing else is said, the app writes in its own font. Components can no longer have default properties. */
export const defaultTextStyle: TextStyle = { fontFamily: 'Inter-Regular', includeFontPadding: false };

/** A text inside another takes that one's font. */
const IsInsideText = createContext(false);

/** Every text of the app, in place of React Native's own. */
export function Text({ style, ...props }: TextProps) {
  const isInsideText = use(IsInsideText);
  const text = <NativeText {...props} style={isInsideText ? style : [defaultTextStyle, style]} />;
  return isInsideText ? text : <IsInsideText value={true}>{text}</IsInsideText>;
}
