import { foodFromLabel, type FoodLabel, isLabelComplete } from '@corvanta/shared/src/nutrition/foodFromLabel';
import { MACRO_COLORS } from '@corvanta/shared/src/nutrition/macroColors';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { NumField } from './NumField';
import { readAmount } from './readAmount';
import { storeCustomFood } from './storeCustomFood';

/** Describes a food once from its label. From then on it is found by its name and its barcode. */
export function CustomFoodScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { name: givenName = '', gtin = null } = useRootRouteParams<'NutritionCustomFood'>() ?? {};
  const [texts, setTexts] = useState({ name: givenName, brand: '', servingLabel: '' });
  const [amounts, setAmounts] = useState({ servingG: '', kcal: '', proteinG: '', carbG: '', fatG: '' });
  const { guard } = useSubmitGuard();
  const label: FoodLabel = {
    ...texts,
    servingG: readAmount(amounts.servingG),
    kcal: readAmount(amounts.kcal),
    proteinG: readAmount(amounts.proteinG),
    carbG: readAmount(amounts.carbG),
    fatG: readAmount(amounts.fatG),
  };
  const textField = (field: keyof typeof texts) => ({
    value: texts[field],
    onChangeText: (text: string) => setTexts({ ...texts, [field]: text }),
  });
  const numField = (field: keyof typeof amounts) => ({
    value: amounts[field],
    setValue: (text: string) => setAmounts({ ...amounts, [field]: text }),
  });

  const save = () =>
    guard(async () => {
      const food = foodFromLabel(label, createUuidV4(), gtin);
      try {
        await storeCustomFood(food);
      } catch {
        toast.error(t('Not saved'), t('Please try again.'));
        return;
      }
      navigation.replace('NutritionFoodDetail', { food, mode: 'add' });
    });

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('New food')} />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        {gtin ? <Text color="textSecondary">{t('Barcode {code}', { code: gtin })}</Text> : null}
        <FormInput {...textField('name')} label={t('Name')} placeholder={t('Oat cookies')} />
        <FormInput {...textField('brand')} label={t('Brand')} placeholder={t('Optional')} />
        <FormInput
          {...textField('servingLabel')}
          label={t('One serving')}
          placeholder={t('2 cookies')}
          maxLength={40}
        />
        <Text variant="h4" role="heading">
          {t('In one serving')}
        </Text>
        <View style={styles.row}>
          <NumField {...numField('servingG')} label={t('Weight')} unit="g" />
          <NumField {...numField('kcal')} label={t('Energy')} unit="kcal" />
        </View>
        <View style={styles.row}>
          <NumField {...numField('proteinG')} label={t('Protein')} unit="g" color={MACRO_COLORS.protein} />
          <NumField {...numField('carbG')} label={t('Carbs')} unit="g" color={MACRO_COLORS.carbs} />
          <NumField {...numField('fatG')} label={t('Fat')} unit="g" color={MACRO_COLORS.fat} />
        </View>
      </ScrollView>
      <KeyboardStickyFooter style={{ backgroundColor: background }}>
        <View style={styles.footer}>
          <Button size="lg" title={t('Save food')} disabled={!isLabelComplete(label)} onPress={save} />
        </View>
      </KeyboardStickyFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, paddingVertical: spacing.md, gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.sm },
  footer: { ...pageColumn, paddingVertical: spacing.md },
});
