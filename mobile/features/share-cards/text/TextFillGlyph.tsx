import { FILL_COLORS, type TextFill } from '@corvanta/shared/src/share-cards/captionLook';
import { StyleSheet, Text, View } from 'react-native';
import { STUDIO_FONT } from '../chrome/studioFont';

const INK = '#0B0D12';
const LIGHT = '#FFFFFF';

interface TextFillGlyphProps {
  mode: TextFill;
  /** Whether it lies on a lit button. */
  isActive: boolean;
}

/** A letter on the ground that the text has. */
export function TextFillGlyph({ mode, isActive }: TextFillGlyphProps) {
  const border = isActive ? INK : mode === 'black' ? 'rgba(255,255,255,0.7)' : LIGHT;
  const letter = { black: LIGHT, white: INK, none: border }[mode];
  return (
    <View style={[styles.tile, { backgroundColor: FILL_COLORS[mode], borderColor: border }]}>
      <Text allowFontScaling={false} style={[styles.letter, { color: letter }]}>
        A
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 24,
    height: 24,
    borderRadius: 7,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  letter: { fontFamily: STUDIO_FONT.heavy, fontSize: 13, lineHeight: 16 },
});
