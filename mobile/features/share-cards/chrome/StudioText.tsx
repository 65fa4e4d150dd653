import { StyleSheet } from 'react-native';
import { Text, type TextProps } from '#/components/type/Text';
import { STUDIO } from './studioColors';
import { STUDIO_FONT } from './studioFont';

interface StudioTextProps extends TextProps {
  variant?: 'tabLabel' | 'caption' | 'bodySmall' | 'body' | 'bodyLarge' | undefined;
  face?: keyof typeof STUDIO_FONT;
}

/** A text over somebody's picture: white, and in the same letters in every theme. */
export const StudioText = ({
  face = 'label',
  variant = 'bodySmall',
  color = STUDIO.text,
  style,
  ...props
}: StudioTextProps) => <Text {...props} variant={variant} color={color} style={[faces[face], style]} />;

const faces = StyleSheet.create({
  label: { fontFamily: STUDIO_FONT.label, fontWeight: '600' },
  strong: { fontFamily: STUDIO_FONT.strong, fontWeight: '700' },
  heavy: { fontFamily: STUDIO_FONT.heavy, fontWeight: '800' },
});
