import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { type GoalMemberSummary, goalMemberName } from '@corvanta/shared/src/goals/GoalMember';
import { dayValuesToMap } from '@corvanta/shared/src/goals/goalMath';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';

interface GoalMemberDayGridProps {
  goal: GoalInstance;
  accent: string;
  members: readonly GoalMemberSummary[];
}

const DAYS = 14;

/** A row for each member, with the last days from the left to today. */
export function GoalMemberDayGrid({ goal, accent, members }: GoalMemberDayGridProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const today = useToday();
  const days = Array.from({ length: DAYS }, (_, place) => addDaysYmd(today, place - DAYS + 1));
  const wanted = goal.cadence === 'DAILY' && goal.target ? goal.target : 1;
  return members.map((member, index) => {
    const values = dayValuesToMap(member.recentDays);
    const name = t(goalMemberName(member));
    const kept = days.filter((day) => (values.get(day) ?? 0) > 0).length;
    return (
      <View
        key={member.creatorProfileId ?? `p${index}`}

        {...readAs(t('{name}: {count} of {days} days', { name, count: kept, days: DAYS }))}
        style={styles.row}
      >
        <Avatar name={name} uri={member.creatorProfile?.profilePhoto?.fileUrl} size={28} />
        {days.map((day) => {
          const share = clamp((values.get(day) ?? 0) / wanted, 0, 1);
          return (
            <View
              key={day}
              style={[
                styles.day,
                { backgroundColor: share > 0 ? colorWithOpacity(accent, 0.3 + 0.7 * share) : surface },
              ]}
            />
          );
        })}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  day: { flex: 1, height: 22, borderRadius: 5, marginLeft: spacing.xs / 4 },
});
