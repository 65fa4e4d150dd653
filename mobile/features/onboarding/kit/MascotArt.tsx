import { StyleSheet, View } from 'react-native';
import { ZivMark } from '#/components/ziv/ZivMark';
import { NotoIcon } from '#/components/emoji/NotoIcon';
import { PopIn } from './PopIn';

interface MascotArtProps {
  mascot: 'ziv' | 'pinky';
  /** The name of the emoji that it holds. */
  glyph: string;
}

const PINK = '#F472B6';

/** The mascot with what a question is about. */
export const MascotArt = ({ mascot, glyph }: MascotArtProps) => (
  <PopIn key={glyph}>
    <View aria-hidden style={styles.art}>
      <ZivMark size={72} {...(mascot === 'pinky' && { bandColor: PINK })} />
      <View style={styles.held}>
        <NotoIcon name={glyph} size={40} />
      </View>
    </View>
  </PopIn>
);

const styles = StyleSheet.create({
  art: { width: 96, height: 80 },
  held: { position: 'absolute', right: 0, bottom: 0 },
});
