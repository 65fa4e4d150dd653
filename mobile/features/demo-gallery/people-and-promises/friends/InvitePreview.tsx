/*
 * Renders the invitation card for the chosen plan and time, with sender, activity, wording and a
 * QR code. Choices arrive as props, and a change in either one also starts a short glow around the
 * border. That glow is a separate overlay whose opacity is driven by a shared value, so the
 * content beneath does not have to animate.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { SvgQRCode } from '#/components/codes/SvgQRCode';
import { Avatar } from '#/components/kit/Avatar';
import { Separator } from '#/components/rows/Separator';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { PEOPLE } from '../../kit/people';
import { ACCENT_INVITE } from './accents';
import type { Plan, When } from './invitation.table';
import { usePulse } from './usePulse';

/**
 * Both props are entries from the invitation tables, so the card takes its wording straight from
 * them and has no fallback text.
 */
interface InvitePreviewProps {
  plan: Plan;
  when: When;
}

/** What the friend would see. It lights up with each change. */
export function InvitePreview({ plan, when }: InvitePreviewProps) {
  const { colors, themeShape } = useMobileTheme();
  // Joins both keys into one string, such as 'gym sat', so that a change in either is noticed. A
  // string compares by content, while an object built here would differ on every render. The value
  // stays at 0 on first display, then rises to 1 in 140 ms and falls back in 460 ms; with reduced
  // motion it remains 0.
  const pulse = usePulse(`${plan.key} ${when.key}`);
  // Reads the shared value inside the animated style, which lets the opacity follow it without
  // rendering the card again for each frame.
  const lit = useAnimatedStyle(() => ({ opacity: pulse.value }));
  // Shared by the card and the glow, so that the lit border follows the same corners in whichever
  // theme is active.
  const radius = { borderRadius: themeShape.radii.lg };
  return (
    <View style={[styles.card, radius, { backgroundColor: colors.card, borderColor: colors.border }]}>
      <View style={styles.rule} />
      <View style={styles.sender}>
        <Avatar {...PEOPLE.sofia} isNamed size={32} />
        <Text variant="bodySmall" color="textSecondary">
          {PEOPLE.sofia.name} asks you along
        </Text>
      </View>
      <View style={styles.middle}>
        <ActivityIcon name={plan.activity} size={84} />
        <Text variant="h3" align="center">
          {plan.headline}
        </Text>
        <Text align="center" color="textSecondary">
          {plan.body}
        </Text>
        <View style={styles.when}>
          <Icon name="time-outline" size={16} color={ACCENT_INVITE} />
          <Text variant="label">{when.line}</Text>
        </View>
      </View>
      <Separator />
      <View style={styles.footer}>
        <View style={[styles.code, { borderColor: colors.border }]}>
          <SvgQRCode value={SITE_ORIGIN} size={72} accessibilityLabel="The code opens Corvanta’s site" />
        </View>
        <View style={styles.grow}>
          <Text variant="label" numberOfLines={1}>
            {SITE_ORIGIN.replace(/^https?:\/\//, '')}
          </Text>
          <Text variant="caption" color="textSecondary">
            An example. A real invitation has a link of your own.
          </Text>
        </View>
      </View>
      <Animated.View aria-hidden style={[styles.light, radius, lit]} />
    </View>
  );
}

/**
 * The light fills the card and is rendered last, so it lies above everything else; pointerEvents
 * 'none' lets touches through to what is below. The rule is absolute as well, which keeps it out
 * of the card's padding and gaps, and overflow 'hidden' clips both to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, padding: spacing.lg, gap: spacing.lg },
  rule: {
    position: 'absolute',
    top: 0,
    left: spacing.xl,
    right: spacing.xl,
    height: 3,
    borderRadius: 2,
    backgroundColor: ACCENT_INVITE,
  },
  sender: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  middle: { alignItems: 'center', gap: spacing.sm },
  when: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  footer: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  code: { borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  grow: { flex: 1, gap: 2 },
  light: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderColor: ACCENT_INVITE,
    pointerEvents: 'none',
  },
});
