/*
 * Frames the tracking lab: a dark screen with a bar that holds the close button, the title and an
 * optional element on the right, and the content below.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface LabShellProps {
  insets: EdgeInsets;
  onClose: () => void;
  right?: ReactNode;
  children: ReactNode;
}

/**
 * Only the top inset is used, to keep the bar clear of the status area. The children have to mind
 * the other edges themselves.
 */
export function LabShell({ insets, onClose, right, children }: LabShellProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.screen}>
      <View style={[styles.bar, { paddingTop: insets.top + 6 }]}>
        <ScreenHeaderButton icon="close" color="#FFFFFF" accessibilityLabel={t('Close')} onPress={onClose} />
        <Text variant="barTitle" role="heading" color="#FFFFFF" style={styles.title}>
          {t('Tracking lab')}
        </Text>
        {right}
      </View>
      {children}
    </View>
  );
}

/**
 * The title takes the spare width and so pushes `right` to the edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#0B0B0D' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.md },
  title: { flex: 1 },
});
