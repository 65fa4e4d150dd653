import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { DicePack } from '@corvanta/shared/src/games/dice/DicePack';
import { StyleSheet, View } from 'react-native';
import { AppIconTile } from '#/components/app-icon-tile/AppIconTile';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DicePackPickerProps {
  packs: readonly DicePack[];
  selected: DicePack;
  onSelect: (id: string) => void;
  isDisabled: boolean;
  /** The colour of the labels that aren't selected. */
  idleColor: string;
  /** One below the other, where the window is low. */
  isColumn?: boolean | undefined;
}

/** The packs side by side. */
export function DicePackPicker({
  packs,
  selected,
  onSelect,
  isDisabled,
  idleColor,
  isColumn = false,
}: DicePackPickerProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View accessibilityRole="radiogroup" style={[styles.row, isColumn && styles.column]}>
      {packs.map((pack) => {
        const isSelected = pack === selected;
        return (
          <PressableScale
            key={pack.id}
            accessibilityRole="radio"
            accessibilityLabel={t(pack.label)}
            accessibilityState={{ selected: isSelected, checked: isSelected, disabled: isDisabled }}
            disabled={isDisabled}
            onPress={() => onSelect(pack.id)}
            style={[
              styles.tile,
              isColumn && styles.low,
              { borderRadius: themeShape.radii.lg },
              isSelected && { backgroundColor: colors.card, borderColor: colors.borderLight },
            ]}
          >
            <AppIconTile
              gradient={[mixHex(pack.colors.main, '#FFFFFF', 0.34), pack.colors.main]}
              size={isColumn ? 36 : 44}
            >
              <Icon name={pack.icon} size={isColumn ? 20 : 24} color="#FFFFFF" />
            </AppIconTile>
            <Text
              numberOfLines={1}
              align="center"
              color={isSelected ? 'text' : idleColor}
              style={[styles.label, isSelected && styles.selected]}
            >
              {t(pack.label)}
            </Text>
          </PressableScale>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.xs },
  column: { width: 88, flexDirection: 'column', justifyContent: 'center' },
  low: { flexGrow: 0, flexBasis: 'auto', gap: 2, paddingVertical: 4 },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: spacing.xs,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  // "Tren superior" is a little wider than its tile on small phones.
  label: { maxWidth: '114%', marginHorizontal: -spacing.sm, fontSize: 13, lineHeight: 18, fontWeight: '600' },
  selected: { fontWeight: '800' },
});
