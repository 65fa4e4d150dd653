import { StyleSheet, View } from 'react-native';
import { readAs } from '#/platform/accessibility/readAs';
import { PressableOpacity } from '../press/PressableOpacity';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { SourceCredit } from './SourceCredit';

export interface StatItem {
  key: string;
  label: string;
  value: string;
  unit?: string | undefined;
  icon?: IconName | undefined;
  color?: string | undefined;
  /** Where the value comes from. */
  source?: string | undefined;
  onPress?: (() => void) | undefined;
}

/** One statistic: its value over its name. */
export function StatTile({ item, centered = false }: { item: StatItem; centered?: boolean }) {
  const { label, value, unit, icon, color = 'text', source, onPress } = item;
  const spoken = `${label}: ${value}${unit ? ` ${unit}` : ''}`;
  const content = (
    <>
      <View style={styles.value}>
        <Text variant="numberSmall" color={color} numberOfLines={1} adjustsFontSizeToFit>
          {value}
        </Text>
        {unit ? (
          <Text variant="caption" color="textSecondary">
            {unit}
          </Text>
        ) : null}
      </View>
      <View style={styles.label}>
        {icon && <Icon name={icon} size={12} color="textTertiary" />}
        <Text
          variant="caption"
          color="textSecondary"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.shrink}
        >
          {label}
        </Text>
      </View>
      {source ? <SourceCredit text={source} size="xs" /> : null}
    </>
  );
  const style = [styles.tile, centered && styles.centered];
  return onPress ? (
    <PressableOpacity accessibilityLabel={spoken} haptic="selection" onPress={onPress} style={style}>
      {content}
    </PressableOpacity>
  ) : (
    <View {...readAs(spoken)} style={style}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1, minWidth: 0, minHeight: 44, justifyContent: 'center', gap: 2 },
  centered: { alignItems: 'center' },
  value: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 3 },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  shrink: { flexShrink: 1 },
});
