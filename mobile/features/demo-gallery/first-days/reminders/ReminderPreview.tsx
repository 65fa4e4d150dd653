/*
 * Draws an imitation of a lock screen with the chosen time and one notification. It keeps no
 * state, so it follows the time picker as the parent renders again.
 */
import { StyleSheet, View } from 'react-native';
import { CorvantaLogo } from '#/components/brand/CorvantaLogo';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';

/**
 * Title and body are constants because each is used twice, once drawn and once in the text given
 * to readAs. That keeps the spoken and the visible wording the same.
 */
const TITLE = 'Shoes on?';
const BODY = 'Your 25 minutes are ready. Ten count, too.';

/** The reminder as the lock screen shows it. */
export function ReminderPreview({ time }: { time: string }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View
      {...readAs(`${time}. ${TITLE} ${BODY}`)}
      style={[styles.lock, { borderRadius: themeShape.radii.xl }]}
    >
      <Text variant="numberHero" align="center" color="#ffffff">
        {time}
      </Text>
      <View style={[styles.note, { backgroundColor: colors.card, borderRadius: themeShape.radii.lg }]}>
        <CorvantaLogo size={34} />
        <View style={styles.grow}>
          <Text variant="label">{TITLE}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {BODY}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The lock background is a fixed dark colour, which is why the time is plain white and not a theme
 * colour.
 */
const styles = StyleSheet.create({
  lock: { gap: spacing.lg, padding: spacing.lg, backgroundColor: '#43387a' },
  note: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  grow: { flex: 1 },
});
