import { BRAND_COLORS } from '@corvanta/shared/src/gyms/brandColours.table';
import { isHex } from '@corvanta/shared/src/gyms/onAccentFor';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { spacing } from '#/components/type/tokens';
import { BrandSwatches } from '#/features/gyms/marks/BrandSwatches';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Label } from './Label';

interface BrandColourFieldProps {
  value: string;
  onChange: (color: string) => void;
}

/** A gym's colour: one of a few that carry text well, or its own. */
export function BrandColourField({ value, onChange }: BrandColourFieldProps) {
  const { t } = useLocalization();
  return (
    <View>
      <Label>{t('Brand color')}</Label>
      <BrandSwatches colors={BRAND_COLORS} value={value} onChange={onChange} />
      <FormInput
        accessibilityLabel={t('Color code')}
        placeholder="#0F766E"
        value={value}
        onChangeText={onChange}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={7}
        error={
          value && !isHex(value) ? t('The color is # and six digits or letters up to F, like #0F766E.') : null
        }
        trailing={isHex(value) && <View aria-hidden style={[styles.dot, { backgroundColor: value }]} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 22, height: 22, borderRadius: 11, marginRight: spacing.xs },
});
