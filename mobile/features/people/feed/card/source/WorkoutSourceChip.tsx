import { StyleSheet } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { sourceGlyph } from './sourceGlyph';
import { useSourceLink } from './useSourceLink';

const WHITE = '#FFFFFF';

/** The same link, small enough to lie over a picture. */
export function WorkoutSourceChip({ url }: { url: string }) {
  const { showAlert, alertProps } = useAlertDialog();
  const source = useSourceLink(url, showAlert);
  if (!source) return null;
  return (
    <>
      <PressableOpacity
        accessibilityRole="link"
        accessibilityLabel={source.label}
        hitSlop={8}
        onPress={source.openSource}
        style={styles.chip}
      >
        <Icon name={sourceGlyph(source.host)} size={14} color={WHITE} />
        <Text variant="labelSmall" color={WHITE} numberOfLines={1} style={styles.host}>
          {source.host}
        </Text>
        <Icon name="arrow-up" size={12} color="rgba(255, 255, 255, 0.7)" style={styles.arrow} />
      </PressableOpacity>
      <AlertDialog {...alertProps} />
    </>
  );
}

const styles = StyleSheet.create({
  chip: {
    position: 'absolute',
    left: spacing.md,
    bottom: spacing.md,
    maxWidth: '80%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 999,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  host: { flexShrink: 1 },
  arrow: { transform: [{ rotate: '45deg' }] },
});
