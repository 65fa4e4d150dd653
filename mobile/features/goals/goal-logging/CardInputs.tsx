import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { emojiForValue } from '@corvanta/shared/src/goals/emojiTheme';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

interface CardEmojiInputProps {
  emojis: readonly string[];
  value: number;
  onPick: (value: number) => void;
}

/** Each press takes the next choice, and after the last none. */
export function CardEmojiInput({ emojis, value, onPick }: CardEmojiInputProps) {
  const { t } = useLocalization();
  const emoji = emojiForValue(emojis, value);
  return (
    <IconHitboxButton
      accessibilityLabel={t('Pick emoji value')}
      aria-valuetext={emoji}
      haptic="light"
      hitSlop={8}
      onPress={() => onPick(value >= emojis.length ? 0 : value + 1)}
      style={styles.emoji}
    >
      <Text allowFontScaling={false} style={[styles.face, !emoji && styles.faint]}>
        {emoji ?? '🤔'}
      </Text>
    </IconHitboxButton>
  );
}

interface CardPipsProps {
  value: number;
  count: number;
  accent: string;
  onSet: (value: number) => void;
}

/** A pip for each of a few things to do today. */
export function CardPips({ value, count, accent, onSet }: CardPipsProps) {
  const { t } = useLocalization();
  const { text } = useThemeColors();
  return (
    <View style={styles.pips}>
      {Array.from({ length: Math.ceil(Math.max(0, count)) }, (_, place) => Math.min(count, place + 1)).map(
        (pip) => {
          const isFilled = value >= pip;
          return (
            <PressableOpacity
              key={pip}
              accessibilityLabel={t('{count} of {target}', { count: pip, target: count })}
              accessibilityState={{ selected: isFilled }}
              haptic="light"
              hitSlop={{ top: 10, bottom: 10, left: 3, right: 3 }}
              onPress={() => onSet(pip)}
              style={[
                styles.pip,
                {
                  backgroundColor: isFilled ? accent : colorWithOpacity(text, 0.06),
                  borderColor: isFilled ? accent : colorWithOpacity(text, 0.18),
                },
              ]}
            />
          );
        },
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  emoji: { width: 44, height: 44 },
  face: { fontSize: 30, lineHeight: 38 },
  faint: { opacity: 0.35 },
  pips: { flexDirection: 'row', gap: 7 },
  pip: { flex: 1, minWidth: 16, maxWidth: 28, aspectRatio: 1, borderRadius: 11, borderWidth: 1 },
});
