/*
 * Splits one weight over two wheels side by side, a coarse one for the larger steps and a fine one
 * for what is left. The typed amount and the request give the weight, splitWeight turns it into
 * one row on each wheel, and a pick on either wheel adds the other's share back before it goes to
 * the owner through onChange. No weight is kept here, so the wheels follow the amount they are
 * given.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { KeyboardRequest } from '../keyboardRequest';
import type { TypedAmount } from '../typing/typedAmount';
import { pickValue, readAmount } from '../typing/typedAmount';
import { SideWheel } from './SideWheel';
import { getRestRows, getWholeRows, splitWeight } from './weightSides';

interface WeightWheelProps {
  request: KeyboardRequest;
  amount: TypedAmount;
  onChange: (edit: (amount: TypedAmount, request: KeyboardRequest) => TypedAmount) => void;
  height: number;
}

export function WeightWheel({ request, amount, onChange, height }: WeightWheelProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { measurementSystem: system, placeholder, plateMode = 'none', isPerSide, unitSuffix } = request;
  const value = readAmount(amount, request);
  // Without a typed value the wheels stand on the placeholder, or on 0. A metric 101.3 gives whole
  // 100 and rest 1.25.
  const { whole, rest } = splitWeight(value ?? placeholder ?? 0, system);
  // Null leaves the bar's mark out, because getWholeRows skips what is not a positive number.
  const bar = plateMode === 'barbell' && !isPerSide ? amount.barWeight : null;
  const wholeRows = useMemo(
    () => getWholeRows(system, { planned: placeholder, bar }),
    [bar, placeholder, system],
  );
  const restRows = useMemo(() => getRestRows(system), [system]);
  // A wheel standing on the placeholder has not been picked, so this looks at the value and not at
  // the rows.
  const isUnpicked = typeof value !== 'number';
  // The edit works on the amount and request that the owner passes in, not on those of this
  // render.
  const pick = (weight: number) => onChange((before, field) => pickValue(before, weight, field));
  const unit = unitSuffix ?? '';

  return (
    <View style={styles.wheels}>
      <View style={styles.whole}>
        <SideWheel
          side={{
            rows: wholeRows,
            selectedKey: String(whole),
            // With 100 and 1.25 selected, a pick of 105 reports 106.25.
            onPick: (picked) => pick(picked + rest),
            isUnpicked,
            unit,
            accessibilityLabel: t('Weight'),
          }}
          size="regular"
          {...{ height, colors }}
        />
      </View>
      <View style={styles.rest}>
        <SideWheel
          side={{
            rows: restRows,
            selectedKey: String(rest),
            onPick: (picked) => pick(whole + picked),
            isUnpicked,
            accessibilityLabel: t('Small plates'),
            accessibilityUnit: unit,
          }}
          size="compact"
          {...{ height, colors }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: spacing.sm },
  whole: { flex: 2 },
  rest: { flex: 1 },
});
