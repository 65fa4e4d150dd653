import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface SheetHeaderProps {
  title?: string | undefined;
  subtitle?: string | undefined;
  right?: ReactNode;
  showCloseButton?: boolean | undefined;
  onClose: () => void;
}

/** The title row of a sheet or of a full-screen modal. */
export function SheetHeader({ title, subtitle, right, showCloseButton = true, onClose }: SheetHeaderProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  if (!title && !subtitle && !right && !showCloseButton) return null;
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        {title ? <Text variant="h4">{title}</Text> : null}
        {subtitle ? (
          <Text variant="bodySmall" color="textSecondary">
            {subtitle}
          </Text>
        ) : null}
      </View>
      {right}
      {showCloseButton && (
        <IconHitboxButton
          accessibilityLabel={t('Close')}
          onPress={onClose}
          hitSlop={6}
          style={[styles.close, { backgroundColor: surface }]}
        >
          <Icon name="close" size={20} color="textSecondary" />
        </IconHitboxButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    // A mouse that drags the sheet would select the title, which ends the drag.
    userSelect: 'none',
  },
  texts: { flex: 1, minHeight: 32, justifyContent: 'center', gap: 2 },
  close: { width: 32, height: 32, borderRadius: 16 },
});
