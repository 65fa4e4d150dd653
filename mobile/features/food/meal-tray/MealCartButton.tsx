import type { MealLine } from '@corvanta/shared/src/food/nutrition/MealLine';
import { StyleSheet } from 'react-native';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CartGlyphStack } from './CartGlyphStack';
import type { PhotoScan } from './photoScans';

interface MealCartButtonProps {
  items: readonly MealLine[];
  scans?: readonly PhotoScan[] | undefined;
  accent: string;
  /** Whether the tray is open. */
  active: boolean;
  onPress: () => void;
}

/** Opens and closes the tray. An empty tray has no button. */
export function MealCartButton({ items, scans = [], accent, active, onPress }: MealCartButtonProps) {
  const { t } = useLocalization();
  const { card, borderLight } = useThemeColors();
  const count = items.length + scans.length;
  if (count === 0) return null;
  return (
    <ThemedPillButton
      accessibilityLabel={t(count === 1 ? 'Meal tray, {count} item' : 'Meal tray, {count} items', { count })}
      accessibilityState={{ expanded: active }}
      activeOpacity={0.85}
      haptic="selection"
      onPress={onPress}
      style={[styles.pill, { backgroundColor: card, borderColor: active ? accent : borderLight }]}
      contentStyle={styles.content}
    >
      <CartGlyphStack items={items} scans={scans} accent={accent} size={24} variant="plain" />
      <Icon name={active ? 'chevron-up' : 'chevron-down'} size={14} color="textTertiary" />
    </ThemedPillButton>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'center', borderWidth: 1, paddingHorizontal: 10, paddingVertical: 5 },
  content: { gap: 6 },
});
