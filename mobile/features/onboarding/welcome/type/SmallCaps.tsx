import { type StyleProp, Text, type TextStyle } from 'react-native';
import { DISPLAY_FONT, NO_PADDING } from './displayType';

interface SmallCapsProps {
  text: string;
  color: string;
  size?: number;
  tracking?: number;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** A quiet label in spaced capitals. Screen readers get it in the letters that it was written in. */
export const SmallCaps = ({
  text,
  color,
  size = 11,
  tracking = 2.2,
  numberOfLines,
  style,
}: SmallCapsProps) => (
  <Text
    accessibilityLabel={text}
    {...(numberOfLines && { numberOfLines })}
    style={[
      NO_PADDING,
      {
        fontFamily: DISPLAY_FONT,
        fontWeight: '800',
        fontSize: size,
        lineHeight: Math.round(size * 1.25),
        letterSpacing: tracking,
        color,
      },
      style,
    ]}
  >
    {text.toUpperCase()}
  </Text>
);
