import { getActivitySourceBadge } from '@corvanta/shared/src/activity/sourceBadge';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

/** Where an activity was taken over from. What the app recorded itself has none. */
export function ActivitySourcePill({ source }: { source: string | null | undefined }) {
  const { t } = useLocalization();
  const badge = getActivitySourceBadge(source);
  if (!badge) return null;
  return (
    <View
      accessible
      {...drawingOf(t('Synced from: {source}', { source: badge.label }))}
      style={[styles.pill, { backgroundColor: badge.background }]}
    >
      <Text variant="tabLabel" color={badge.foreground} numberOfLines={1}>
        {badge.label.toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: spacing.sm, paddingVertical: spacing.xs, borderRadius: borderRadius.full },
});
