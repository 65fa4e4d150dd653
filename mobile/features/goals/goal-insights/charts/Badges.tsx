import type { Achievement, AchievementStats } from '@corvanta/shared/src/goals/goalAchievements';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { TileGrid } from '#/components/lists/TileGrid';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';

interface BadgesProps {
  achievements: readonly Achievement[];
  accent: string;
}

const SIGNS: Record<keyof AchievementStats, IconName> = {
  goals: 'flag',
  checkIns: 'checkmark-done',
  longestStreak: 'flame',
  activeDays: 'calendar',
  sharedGoals: 'people',
  doneToday: 'sunny',
};

/** What was earned first, then what is nearest. */
export function Badges({ achievements, accent }: BadgesProps) {
  const { t } = useLocalization();
  const ranked = achievements.toSorted((a, b) => b.progress - a.progress);
  return (
    <TileGrid leastWidth={88}>
      {ranked.map(({ id, stat, title, line, isEarned, progress }) => (
        <View key={id} {...readAs(t('{badge}: {line}', { badge: title, line }))} style={styles.badge}>
          <ProgressRing size={52} stroke={4} progress={progress} color={accent}>
            <Icon
              name={isEarned ? SIGNS[stat] : 'lock-closed'}
              size={20}
              color={isEarned ? accent : 'textTertiary'}
            />
          </ProgressRing>
          <Text
            variant="caption"
            align="center"
            numberOfLines={2}
            color={isEarned ? 'text' : 'textSecondary'}
          >
            {t(title)}
          </Text>
        </View>
      ))}
    </TileGrid>
  );
}

const styles = StyleSheet.create({ badge: { alignItems: 'center', gap: spacing.xs } });
