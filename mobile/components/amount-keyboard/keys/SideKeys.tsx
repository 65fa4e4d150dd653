/*
 * Draws the column beside the keys: one step up, one step down, and a tall key that moves on.
 * Steps are passed to onChange as functions of the current amount, so the column needn't know the
 * amount and can stay as it is while someone types.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { stepAmount } from '../typing/typedAmount';
import type { EditAmount } from './editAmount';
import { KeyboardKey } from './KeyboardKey';

interface SideKeysProps {
  hasNext: boolean;
  onNext: () => void;
  onChange: EditAmount;
}

/** Always in the same place, under the thumb: a little more, a little less, and on. */
export const SideKeys = memo(function SideKeys({ hasNext, onNext, onChange }: SideKeysProps) {
  const { t } = useLocalization();
  const { onPrimaryButton } = useThemeColors();
  // Both spoken and drawn: the key's children replace its own label, so the text is repeated below
  // the icon.
  const label = hasNext ? t('Next') : t('Done');
  return (
    <View style={styles.keys}>
      <KeyboardKey
        label={t('More')}
        icon="add"
        onPress={() => onChange((amount, field) => stepAmount(amount, 1, field))}
      />
      <KeyboardKey
        label={t('Less')}
        icon="remove"
        onPress={() => onChange((amount, field) => stepAmount(amount, -1, field))}
      />
      <KeyboardKey label={label} tone="primary" haptic="medium" onPress={onNext} style={styles.next}>
        <Icon name={hasNext ? 'arrow-forward' : 'checkmark'} size={26} color={onPrimaryButton} />
        <Text variant="label" color={onPrimaryButton} maxFontSizeMultiplier={1.1}>
          {label}
        </Text>
      </KeyboardKey>
    </View>
  );
});

/**
 * In a column 218 high, the gaps take 12 and the remaining 206 is shared as 1, 1 and 2.12, which
 * gives 50, 50 and 106. That last key is as high as two rows of 50 with their gap of 6.
 */
const styles = StyleSheet.create({
  keys: { width: 76, gap: 6 },
  next: { flexGrow: 2.12, gap: 2 },
});
