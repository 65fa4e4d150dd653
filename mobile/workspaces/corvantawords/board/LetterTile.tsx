import { BLANK } from '@corvanta/shared/src/games/words/wordRules';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface LetterTileProps {
  letter: string;
  points: number;
  isBlank?: boolean | undefined;
  size: number;
  /** "last" for what the last move has laid. */
  tone?: 'board' | 'last' | 'draft' | undefined;
  accent: string;
}

const WOOD = '#F6DFA9';
const INK = '#3B2A14';

/** One tile's face: ivory like a real one, in the light as in the dark. */
export const LetterTile = memo(function LetterTile({
  letter,
  points,
  isBlank = false,
  size,
  tone,
  accent,
}: LetterTileProps) {
  const ground = tone === 'last' ? mixHex(WOOD, accent, 0.3) : tone === 'draft' ? '#FFF3D1' : WOOD;
  const isEmpty = letter === BLANK;
  return (
    <View
      style={[
        styles.tile,
        {
          width: size,
          height: size,
          borderRadius: Math.max(2, size * 0.16),
          backgroundColor: ground,
          borderColor: tone === 'draft' || tone === 'last' ? accent : mixHex(WOOD, INK, 0.25),
          borderWidth: Math.max(1, size * 0.04),
        },
      ]}
    >
      <Text
        allowFontScaling={false}
        color={isBlank && !isEmpty ? accent : INK}
        style={[styles.letter, { fontSize: size * 0.58, lineHeight: size * 0.74 }]}
      >
        {isEmpty ? '' : letter}
      </Text>
      {isBlank || isEmpty ? (
        <View
          style={[
            styles.blank,
            {
              width: size * 0.16,
              height: size * 0.16,
              borderRadius: size,
              borderColor: INK,
              right: size * 0.08,
              bottom: size * 0.08,
            },
          ]}
        />
      ) : (
        <Text
          allowFontScaling={false}
          color={INK}
          style={[
            styles.points,
            { fontSize: size * 0.24, lineHeight: size * 0.28, right: size * 0.07, bottom: size * 0.02 },
          ]}
        >
          {points}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: 'Inter-Bold' },
  points: { position: 'absolute', fontFamily: 'Inter-SemiBold' },
  blank: { position: 'absolute', borderWidth: 1 },
});
