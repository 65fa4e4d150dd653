import { isTaskCompleted, type QuickTask } from '@corvanta/shared/src/goals/QuickTask';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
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
      <Text
        variant="bodyLarge"
        color={isDone ? 'textTertiary' : 'text'}
        style={[styles.title, isDone && styles.done]}
      >
        {title}
      </Text>
      {onDelete && (
        <IconHitboxButton accessibilityLabel={t('Delete {task}', { task: title })} onPress={onDelete}>
          <Icon name="close" size={18} color="textTertiary" />
        </IconHitboxButton>
      )}
    </View>
  );
});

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
