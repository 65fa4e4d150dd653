/*
 * Draws an inbox button that keeps the assistant apart from people. From the faces it works out
 * whether the assistant is among them and who the first person is, and from the count how many
 * conversations the badge should show. Chip, face and badge each depend on one of these, so any
 * mix of them can appear.
 */
import { StyleSheet, View } from 'react-native';
import { ClaudeIcon } from '#/components/brand/ClaudeIcon';
import { CountBadge } from '#/components/kit/CountBadge';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Face } from './Face';
import type { HeaderState } from './HeaderState';

interface VariantProps {
  state: HeaderState;
  ink: string;
  /** The header's ground. */
  ring: string;
}

/** The assistant as a chip of its own, then one person and the number of all others. */
export function VariantB({ state: { faces, count }, ink, ring }: VariantProps) {
  const { colors, themeShape } = useMobileTheme();
  const hasAssistant = faces.some(({ isClaude }) => isClaude);
  // The first in the list who isn't the assistant. With nobody there, the chat icon takes the
  // place of the face.
  const person = faces.find(({ isClaude }) => !isClaude);
  // The chip already stands for the assistant's conversation, so that one is taken off: 12 with
  // the assistant gives 11, and the assistant alone gives 1 - 1 = 0 and no badge. The person shown
  // stays in the number. Math.max keeps it from falling below 0.
  const others = Math.max(0, count - (hasAssistant ? 1 : 0));
  return (
    <View style={styles.row}>
      {hasAssistant && (
        <View style={[styles.chip, { borderRadius: themeShape.radii.full, borderColor: colors.border }]}>
          <ClaudeIcon size={16} />
          <Text variant="labelSmall">Claude</Text>
        </View>
      )}
      <View>
        {person ? (
          <Face face={person} size={28} ringColor={ring} />
        ) : (
          <Icon name="chatbubbles-outline" size={23} color={ink} />
        )}
        {others > 0 && (
          <View style={[styles.badge, { borderColor: ring }]}>
            <CountBadge count={others} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The badge hangs over the upper edge of the face and lets touches through to what lies beneath.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingRight: spacing.sm },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderWidth: 1,
    paddingHorizontal: 10,
    paddingVertical: 5,
  },
  badge: {
    position: 'absolute',
    top: -10,
    left: 14,
    borderWidth: 2,
    borderRadius: 12,
    pointerEvents: 'none',
  },
});
