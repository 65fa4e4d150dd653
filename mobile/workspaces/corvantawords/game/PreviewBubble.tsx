/*
 * Turns the verdict on a draft into a small bubble: a valid draft shows its score on the accent
 * colour, an invalid one the reason in words. It keeps no state and simply draws the preview it is
 * handed, inside a live region.
 */
import type { WordsPreview } from '@corvanta/shared/src/games/words/WordGame';
import { StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What a draft is worth, or why it can't be played. */
export function PreviewBubble({ preview, accent }: { preview: WordsPreview; accent: string }) {
  const { t } = useLocalization();
  // An invalid draft swaps the theme's text and background colours, so the bubble keeps its
  // contrast in any theme.
  const colors = useThemeColors();
  // A score of 17 with the words CAT 12 and AT 5 reads "+17" above "CAT 12 · AT 5". A single word
  // gets no second line.
  const { isValid, reason, score, words } = preview;
  return (
    <LiveRegion style={[styles.bubble, { backgroundColor: isValid ? accent : colors.text }]}>
      {isValid ? (
        <>
          <Text variant="number" color="#FFFFFF">
            {`+${score}`}
          </Text>
          {words.length > 1 && (
            <Text variant="caption" color="#FFFFFF">
              {words.map((word) => `${word.word} ${word.score}`).join(' · ')}
            </Text>
          )}
        </>
      ) : (
        <Text variant="caption" color={colors.background}>
          {reason ? t(reason) : t('That move is not allowed')}
        </Text>
      )}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: 180,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: 10,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
});
