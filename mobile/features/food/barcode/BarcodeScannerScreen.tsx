import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScannerPage } from '#/components/code-scanner/ScannerPage';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useIsOnline } from '#/lib/connectivity/useIsOnline';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { CodeType } from '#/platform/camera/code';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useBarcodeFoodLookup } from './useBarcodeFoodLookup';

const FOOD_BARCODE_TYPES: CodeType[] = ['ean13', 'ean8', 'upc_a', 'upc_e', 'code128', 'itf14'];

/** Finds a packaged food by its barcode, read or typed. What nobody knows can be described from its label. */
export function BarcodeScannerScreen() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { mode } = useRootRouteParams<'NutritionBarcodeScanner'>() ?? {};
  const isOnline = useIsOnline();
  const [typed, setTyped] = useState('');
  const { lookup, status, activeCode } = useBarcodeFoodLookup((food) =>
    navigation.replace('NutritionFoodDetail', { food, mode: mode ?? 'add', loggedVia: 'BARCODE' }),
  );
  const digits = typed.replace(/\D/g, '');

  return (
    <ScannerPage
      title={t('Scan a barcode')}
      onScan={({ text }) => void lookup(text)}
      barcodeTypes={FOOD_BARCODE_TYPES}
      hint={t('Point at a barcode')}
      permissionText={t('Camera access lets you scan a barcode to log food instantly.')}
      input={
        <FormInput
          value={typed}
          onChangeText={setTyped}
          placeholder={t('Or type the digits')}
          accessibilityLabel={t('Digits of the barcode')}
          keyboardType="number-pad"
          maxLength={18}
          onSubmitEditing={() => void lookup(digits, 'typed')}
        />
      }
      button={
        <Button
          title={t('Find')}
          disabled={digits.length < 6}
          loading={status === 'looking'}
          onPress={() => lookup(digits, 'typed')}
        />
      }
    >
      {status === 'looking' && <LoadingSpinner text={t('Looking up {code}', { code: activeCode })} />}
      {status === 'notfound' && (
        <LiveRegion style={styles.missed}>
          <Text variant="label">
            {isOnline ? t('Nobody knows {code} yet', { code: activeCode }) : t('You are offline')}
          </Text>
          <Text color="textSecondary">
            {isOnline
              ? t('Type in its label once, and you will find it from then on.')
              : t('Products are looked up online. You can type in the label instead.')}
          </Text>
          <Button
            variant="secondary"
            icon="create-outline"
            title={t('Type in the label')}
            onPress={() => navigation.replace('NutritionCustomFood', { gtin: activeCode, mode })}
          />
        </LiveRegion>
      )}
    </ScannerPage>
  );
}

const styles = StyleSheet.create({ missed: { gap: spacing.sm } });
