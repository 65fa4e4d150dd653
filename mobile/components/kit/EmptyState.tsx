import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { Button } from './Button';

interface EmptyStateProps {
  title: string;
  message?: string | undefined;
  icon?: IconName | undefined;
  /** The smaller form inside cards and sections. */
  compact?: boolean | undefined;
  actionLabel?: string | undefined;
  actionIcon?: IconName | undefined;
  onAction?: (() => unknown) | undefined;
  /** An element in the icon's place. */
  visual?: ReactNode;
  visualPlacement?: 'beforeTitle' | 'afterTitle' | undefined;
  testID?: string | undefined;
}

/** What a screen says when it has nothing to show, and what to do about it. */
export function EmptyState({
  title,
  message,
  icon,
  compact = false,
  actionLabel,
  actionIcon,
  onAction,
  visual,
  visualPlacement = 'beforeTitle',
  testID,
}: EmptyStateProps) {
  const { surface } = useThemeColors();
  const picture =
    visual ??
    (icon && (
      <View style={[compact ? styles.smallDisc : styles.disc, { backgroundColor: surface }]}>
        <Icon name={icon} size={compact ? 20 : 28} color="textSecondary" />
      </View>
    ));
  const isBelowTitle = visualPlacement === 'afterTitle';
  return (
    <View testID={testID} style={[styles.state, compact && styles.compact]}>
      {!isBelowTitle && picture}
      <Text variant={compact ? 'label' : 'h4'} align="center">
        {title}
      </Text>
      {isBelowTitle && picture}
      {message ? (
        <Text
          variant={compact ? 'bodySmall' : 'body'}
          color="textSecondary"
          align="center"
          style={styles.message}
        >
          {message}
        </Text>
      ) : null}
      {actionLabel && onAction ? (
        <Button
          title={actionLabel}
          icon={actionIcon}
          onPress={onAction}
          variant={compact ? 'secondary' : 'primary'}
          style={styles.action}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing['2xl'],
    paddingVertical: spacing['3xl'],
  },
  compact: { gap: spacing.xs, paddingHorizontal: spacing.lg, paddingVertical: spacing.lg },
  disc: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.sm,
  },
  smallDisc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.sm,
  },
  message: { maxWidth: 320 },
  action: { marginTop: spacing.lg },
});
