import type { ProgramFacts } from '@corvanta/shared/src/goals/today/nextProgram';
import { Image } from '#/components/image/Image';
import { StyleSheet, View } from 'react-native';
import { PillBadge } from '#/components/pill/PillBadge';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface TodayProgramRowProps {
  program: ProgramFacts;
  /** The person's coach has given it to them. */
  isFromCoach?: boolean;
  onPress: () => void;
}

const PICTURE = 48;
const PRESSED = 0.6;

/** How far somebody has come in their program, and what is next. */
export function TodayProgramRow({ program, isFromCoach = false, onPress }: TodayProgramRowProps) {
  const { t } = useLocalization();
  const { surface, border, primaryButton } = useThemeColors();
  const { radii } = useThemeShape();
  const { programTitle, imageUrl, thumbHash, completed, total, percent } = program;
  const title = programTitle ?? t('Your program');
  const picture = { width: PICTURE, height: PICTURE, borderRadius: radii.md };
  return (
    <PressableOpacity accessibilityLabel={title} activeOpacity={PRESSED} onPress={onPress} style={styles.row}>
      {imageUrl ? (
        <Image source={imageUrl} placeholder={{ thumbhash: thumbHash ?? '' }} style={picture} />
      ) : (
        <View style={[styles.empty, picture, { borderColor: border }]}>
          <Icon name="calendar-outline" size={20} color="textSecondary" />
        </View>
      )}
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text variant="label" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <PillBadge
            size="sm"
            label={isFromCoach ? t('From your coach') : t('{count} to go', { count: total - completed })}
          />
        </View>
        <NextDay {...program} />
        <View style={styles.line}>
          <View style={[styles.track, { backgroundColor: surface }]}>
            <View style={[styles.bar, { width: `${percent}%`, backgroundColor: primaryButton }]} />
          </View>
          <Text variant="labelSmall" color="textSecondary">
            {t('{completed} of {total}', { completed, total })}
          </Text>
        </View>
      </View>
    </PressableOpacity>
  );
}

function NextDay({ dayNumber: day, nextWorkoutTitle: workout }: ProgramFacts) {
  const { t } = useLocalization();
  const line = workout
    ? day
      ? t('Day {day}: {workout}', { day, workout })
      : t('Next: {workout}', { workout })
    : day && t('Day {day}', { day });
  return line ? (
    <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
      {line}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  empty: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
  track: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden' },
  bar: { height: 4, borderRadius: 2 },
});
