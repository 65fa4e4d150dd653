import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { Card } from './Card';
import { TileGlyph, type TileGlyphProps } from './TileGlyph';

interface DestinationTileProps extends Omit<TileGlyphProps, 'size'> {
  title: string;
  /** What the step brings, or what it does while it runs. */
  detail?: string | undefined;
  state?: 'open' | 'busy' | 'done' | undefined;
  onPress: () => unknown;
}

/** One step of a checklist, as a tile that leads to where it is done. A tile that is done or busy takes no presses. */
export function DestinationTile({ title, detail, state = 'open', onPress, ...glyph }: DestinationTileProps) {
  const { t } = useLocalization();
  const { textSecondary } = useThemeColors();
  const isDone = state === 'done';
  return (
    <Card {...(state === 'open' && { onPress })} style={styles.tile}>
      <View style={styles.head}>
        <TileGlyph color={isDone ? 'textTertiary' : 'text'} {...glyph} size={28} />
        {state === 'busy' && <ActivityIndicator aria-hidden size="small" color={textSecondary} />}
        {isDone && (
          <View {...drawingOf(t('Done', 'completed'))}>
            <Icon name="checkmark-circle" size={24} color="success" />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={2} color={isDone ? 'textSecondary' : 'text'}>
          {title}
        </Text>
        {detail ? (
          <Text variant="bodySmall" numberOfLines={3} color="textSecondary">
            {detail}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  tile: { flexGrow: 1, minHeight: 112, justifyContent: 'space-between', gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { gap: 2 },
});
