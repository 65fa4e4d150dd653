import { gymHeldLine } from '@corvanta/shared/src/gyms/gymHeldLine';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { visitLine } from '@corvanta/shared/src/gyms/members/visitLine';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { PulseDot } from '#/components/feedback/PulseDot';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openGymSection } from '#/shell/requests/gymSection';
import { gymGround } from '../marks/gymGround';
import { gymLook } from '../marks/gymLook';
import { GymMark } from '../marks/GymMark';

/** A gym at a glance: who is there, and what the person has booked. */
export function GymTile({ gym }: { gym: MemberGym }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const now = useNow();
  const { org, crowd } = gym;
  const { brandAccent, brandOnAccent } = org;
  const name = org.shortName || org.name;
  const line = t(gymHeldLine(gym, now) ?? visitLine(gym, now));
  const people = t('{count} in now', { count: crowd.current });
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={name}
      accessibilityHint={[people, line].join(', ')}
      haptic="selection"
      onPress={() => openGymSection(org.orgId)}
      style={styles.fill}
    >
      <LinearGradient
        {...gymGround(org)}
        style={[styles.tile, { borderRadius: themeShape.radii.lg, borderColor: colors.borderLight }]}
      >
        <GymMark {...gymLook(org)} accent={brandOnAccent} onAccent={brandAccent} size={32} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <Text variant="label" color={brandOnAccent} numberOfLines={1} style={styles.texts}>
              {name}
            </Text>
            <PulseDot color={brandOnAccent} />
            <Text variant="labelSmall" color={brandOnAccent}>
              {crowd.current}
            </Text>
          </View>
          <Text variant="caption" color={brandOnAccent} numberOfLines={3} style={styles.line}>
            {line}
          </Text>
        </View>
      </LinearGradient>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
  },
  texts: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  line: { opacity: 0.88 },
});
