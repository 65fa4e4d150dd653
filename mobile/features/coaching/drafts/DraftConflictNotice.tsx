import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Button } from '#/components/kit/Button';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DraftConflictNoticeProps {
  message: string;
  onKeep: () => void;
  onLoad: () => void;
}

/** Somebody else has changed what is being edited. */
export function DraftConflictNotice({ message, onKeep, onLoad }: DraftConflictNoticeProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <LiveRegion
      role="alert"
      style={[styles.notice, { borderColor: colors.border, borderRadius: themeShape.radii.lg }]}
    >
      <Text>{message}</Text>
      <View style={styles.buttons}>
        <Button flex={1} variant="outline" title={t('Keep my edits')} onPress={onKeep} />
        <Button flex={1} variant="outline" title={t('Load the latest')} onPress={onLoad} />
      </View>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  notice: { borderWidth: 1, padding: spacing.md, gap: spacing.md },
  buttons: { flexDirection: 'row', gap: spacing.sm },
});
