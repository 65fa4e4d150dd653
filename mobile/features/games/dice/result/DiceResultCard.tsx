import type { DiceMove } from '@corvanta/shared/src/games/dice/DicePack';
import { fitText } from '@corvanta/shared/src/share-cards/letters/fitText';
import { type ReactNode, useState } from 'react';
import { type AccessibilityRole, StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DiceClip, type DiceMoveMedia } from './DiceClip';

export const DICE_RESULT_HEIGHT = 150;

interface DiceResultCardProps {
  move: DiceMove;
  media?: DiceMoveMedia | undefined;
  /** Above the move's name, such as its count. */
  lead: ReactNode;
  line: string;
  accessibilityRole?: AccessibilityRole | undefined;
  accessibilityLabel: string;
}

/** What the dice said, and how it is done. */
export function DiceResultCard({ move, media, lead, line, ...accessibility }: DiceResultCardProps) {
  const { t } = useLocalization();
  const [width, setWidth] = useState(0);
  const name = t(move.name);
  const shrink = width > 0 ? fitText(name, NAME, { width: width * 0.97 }).shrink : 1; // browsers shrink nothing
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {media && (media.videoUrl || media.posterUrl) && <DiceClip media={media} />}
        <View
          accessible
          {...accessibility}
          onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}
          style={styles.text}
        >
          {lead}
          <Text
            variant="h2"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.name, { fontSize: NAME.size * shrink }]}
          >
            {name}
          </Text>
        </View>
      </View>
      <Text aria-hidden numberOfLines={2} color="textSecondary" style={styles.line}>
        {line}
      </Text>
    </View>
  );
}

const NAME = { family: 'Inter-Bold', size: 24 };

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  text: { flex: 1 },
  name: { lineHeight: 30, fontWeight: '800' },
  line: { fontSize: 15, lineHeight: 20 },
});
