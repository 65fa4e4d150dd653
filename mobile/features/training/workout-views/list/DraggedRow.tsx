import type { Translate } from '@corvanta/shared/src/localization/phrase';
import {
  getExerciseDisplayName,
  getExerciseThumbLookup,
} from '@corvanta/shared/src/training/workout/entryMedia';
import { StyleSheet, View } from 'react-native';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { haveSameFields } from '#/utils/haveSameItems';
import type { ListDropZone } from '../arrange/listDrop';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';

export const DRAG_ROW_HEIGHT = 76;

interface DraggedRowProps {
  entryKey: string;
  isDragged: boolean;
  groupColor: string | null;
  /** What letting go would do, for the row under the finger. */
  zone: ListDropZone | null;
}

/** An exercise in short, while the list is put into another order. */
export function DraggedRow({ entryKey, isDragged, groupColor, zone }: DraggedRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape, isDark } = useMobileTheme();
  const { name, ...lookup } = useEntryPart(
    entryKey,
    (entry) => ({
      ...(entry && getExerciseThumbLookup(entry)),
      name: entry && getExerciseDisplayName(entry, t),
    }),
    haveSameFields,
  );
  const hint = zone && zoneHint(zone, t);
  return (
    <View style={styles.place}>
      <View
        style={[
          styles.row,
          {
            backgroundColor: colors.card,
            borderRadius: themeShape.radii.lg,
            borderColor: isDragged ? (groupColor ?? colors.border) : colors.borderLight,
            borderLeftColor: groupColor ?? colors.borderLight,
            borderLeftWidth: groupColor === null ? 1 : 4,
          },
          isDragged && raisedShadow(colors.shadow, isDark),
        ]}
      >
        <EntryPicture lookup={lookup} size={44} />
        <View style={styles.texts}>
          <Text variant="h4" numberOfLines={1}>
            {name}
          </Text>
          {hint && (
            <Text variant="bodySmall" numberOfLines={1} color={zone.groupColor ?? colors.primaryText}>
              {hint}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}

function zoneHint({ kind, groupLabel, willJoin, isMember }: ListDropZone, t: Translate) {
  const group = groupLabel ?? '';
  switch (kind) {
    case 'idle':
      return null;
    case 'create':
      return willJoin ? t('Becomes a superset') : t('Pull right for a superset →');
    case 'between':
    case 'edge':
      if (!willJoin) return t('Pull right to join {group} →', { group });
      return t(isMember ? 'Stays in {group}' : 'Joins {group}', { group });
  }
}

const styles = StyleSheet.create({
  place: { flex: 1, paddingHorizontal: spacing.md, paddingVertical: spacing.xs },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
  },
  texts: { flex: 1 },
});
