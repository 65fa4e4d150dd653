import { assignmentSchedule } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingAssignment } from '@corvanta/shared/src/coaching/CoachingRecords';
import { ASSIGNMENT_KIND_META } from '@corvanta/shared/src/coaching/coachingCopy';
import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlanKindMark } from './PlanKindMark';

interface AssignmentRowProps {
  assignment: CoachingAssignment;
  /** YYYY-MM-DD. */
  today: string;
  isLoading?: boolean;
  onPress: () => void;
}

/** A plan that a coach has given: what it is, and since when or from when. */
export function AssignmentRow({ assignment, today, isLoading = false, onPress }: AssignmentRowProps) {
  const { t, language } = useLocalization();
  const { kind, title, startDate, notes, isOver } = assignment;
  const schedule = assignmentSchedule(startDate, today);
  const date = calendarDayText(startDate ?? today, language, {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
  });
  const when = isOver
    ? t('Finished')
    : schedule === 'startsToday'
      ? t('Starts today')
      : schedule === 'scheduled' && t('Starts {date}', { date });
  return (
    <Card padding="p-3" onPress={onPress} style={styles.card}>
      <PlanKindMark kind={kind} />
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={2}>
          {title}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {[t(ASSIGNMENT_KIND_META[kind].label), when].filter(Boolean).join(' · ')}
        </Text>
        {notes && <Text variant="bodySmall">{notes}</Text>}
      </View>
      {isLoading ? (
        <LoadingSpinner size="small" minHeight={20} />
      ) : (
        <Icon name="chevron-forward" size={20} color="textTertiary" />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
