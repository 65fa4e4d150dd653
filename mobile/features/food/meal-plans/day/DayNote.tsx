import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DayNoteProps {
  label: string | null | undefined;
  notes: string | null | undefined;
  onEdit: (() => void) | undefined;
}

/** What a planned day is called and what was noted for it, and the way to say so. */
export const DayNote = memo(function DayNote({ label, notes, onEdit }: DayNoteProps) {
  const { t } = useLocalization();
  if (!onEdit && !label && !notes) return null;
  return (
    <PressableOpacity
      accessibilityHint={t('Changes the name, the note and the target of this day')}
      disabled={!onEdit}
      {...(onEdit && { onPress: onEdit })}
      style={styles.row}
    >
      <View style={styles.texts}>
        {label ? <Text variant="h4">{label}</Text> : null}
        {notes ? <Text color="textSecondary">{notes}</Text> : null}
        {!label && !notes ? (
          <Text variant="bodySmall" color="textTertiary">
            {t('Name, note and target of this day')}
          </Text>
        ) : null}
      </View>
      {onEdit && <Icon name="create-outline" size={16} color="textTertiary" />}
    </PressableOpacity>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 32 },
  texts: { flexShrink: 1, gap: 2 },
});
