import { friendlyDayLabel } from '@corvanta/shared/src/goals/goalTexts';
import { isTaskCompleted, type QuickTask } from '@corvanta/shared/src/goals/QuickTask';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CheckControl } from './CheckControl';

interface QuickTaskRowProps {
  task: QuickTask;
  accent: string;
  onToggle: () => void;
  onDelete?: (() => void) | undefined;
}

/** Something to do once. */
export const QuickTaskRow = memo(function QuickTaskRow({
  task,
  accent,
  onToggle,
  onDelete,
}: QuickTaskRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const isDone = isTaskCompleted(task);
  const title = task.title ?? '';
  return (
    <View
      style={[
        styles.row,
        { borderRadius: themeShape.radii.lg, backgroundColor: colors.card, borderColor: colors.borderLight },
      ]}
    >
      <CheckControl compact done={isDone} accent={accent} accessibilityLabel={title} onToggle={onToggle} />
      <View style={styles.title}>
        <Text variant="bodyLarge" color={isDone ? 'textTertiary' : 'text'} style={isDone && styles.done}>
          {title}
        </Text>
        <TaskMeta task={task} />
      </View>
      {onDelete && (
        <IconHitboxButton accessibilityLabel={t('Delete {task}', { task: title })} onPress={onDelete}>
          <Icon name="close" size={18} color="textTertiary" />
        </IconHitboxButton>
      )}
    </View>
  );
});

/** The day for which it was meant. */
function TaskMeta({ task: { deadline, createdAt } }: { task: QuickTask }) {
  const { t, language } = useLocalization();
  const day = deadline ?? (createdAt ? toLocalYmd(new Date(createdAt)) : null);
  if (!day) return null;
  const dayText = () => calendarDayText(day, language, { weekday: 'short', day: 'numeric', month: 'short' });
  return (
    <Text variant="bodySmall" color="textSecondary">
      {t(friendlyDayLabel(day, dayText))}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
  },
  title: { flex: 1 },
  done: { textDecorationLine: 'line-through' },
});
