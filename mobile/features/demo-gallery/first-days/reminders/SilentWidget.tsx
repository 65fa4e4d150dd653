import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { DAY_LABELS, DAY_NAMES } from '@corvanta/shared/src/localization/weekdayNames';
import { StyleSheet, View } from 'react-native';
import { CorvantaLogo } from '#/components/brand/CorvantaLogo';
import { StreakBadge } from '#/components/kit/StreakBadge';
import { PillBadge } from '#/components/pill/PillBadge';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import { DemoGlyph } from '../../kit/DemoGlyph';

/** Whether somebody was active, from Sunday on. */
const MOCK_WEEK = [true, false, true, true, false, true, true];

/** What stands on the home screen and never makes a sound. */
export function SilentWidget({ accent }: { accent: string }) {
  const { colors, themeShape } = useMobileTheme();
  const active = DAY_NAMES.filter((_, day) => MOCK_WEEK[day]).map((name) => inEnglish(name));
  return (
    <View
      {...readAs(`A widget. Five active days: ${active.join(', ')}`)}
      style={[styles.widget, { backgroundColor: colors.surface, borderRadius: themeShape.radii.xl }]}
    >
      <View style={styles.row}>
        <DemoGlyph size={32}>
          <CorvantaLogo size={26} color="#ffffff" />
        </DemoGlyph>
        <View style={styles.grow}>
          <Text variant="label">5 of 7 days</Text>
        </View>
        <StreakBadge count={5} size={44} />
      </View>
      <View style={styles.row}>
        {DAY_LABELS.map((label, day) => (
          <View key={day} style={styles.day}>
            <View style={[styles.dot, { backgroundColor: MOCK_WEEK[day] ? accent : colors.border }]} />
            <Text variant="tabLabel" color="textSecondary">
              {inEnglish(label)}
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.row}>
        <PillBadge size="sm" icon="time-outline" label="2 h 40 min" />
        <PillBadge size="sm" icon="barbell-outline" label="3 workouts" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { gap: spacing.md, padding: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grow: { flex: 1 },
  day: { flex: 1, alignItems: 'center', gap: spacing.xs },
  dot: { width: 14, height: 14, borderRadius: 7 },
});
