/*
 * Chooses what fills the keyboard from two things: the open tab and the kind of amount that the
 * request's measurement code stands for. The part that shows the amount and the numeric keys can
 * appear alone or together. Whatever is pressed in either ends up in keyboard.change, which
 * updates the amount store and reports to the field.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { AmountKeyboard } from '../createAmountKeyboard';
import { getAmountKind, type KeyboardRequest } from '../keyboardRequest';
import { PlatesView } from '../plates/PlatesView';
import { readAmount } from '../typing/typedAmount';
import { useIsLowWindow } from '../useIsLowWindow';
import { WeightWheel } from '../wheel/WeightWheel';
import { BandKeys, EffortKeys } from './ChoiceKeys';
import { DurationBoxes } from './DurationBoxes';
import { NumericKeys } from './NumericKeys';
import { ServingUnits } from './ServingUnits';

/** The keyboard is always as high as four rows of keys. */
const useBodyHeight = () => (useIsLowWindow() ? 146 : 218);

interface KeyboardBodyProps {
  keyboard: AmountKeyboard;
  request: KeyboardRequest;
}

/** What the amount is made with. */
export function KeyboardBody({ keyboard, request }: KeyboardBodyProps) {
  const tab = useExternalStore(keyboard.tab);
  const kind = getAmountKind(request.measurementCode);
  // A weight on the numpad gets keys alone, a duration or serving gets its own part above the
  // keys, and bands, efforts, the wheel and the plates do without keys.
  const hasKeys = tab !== 'wheel' && tab !== 'plates' && kind !== 'band' && kind !== 'effort';
  return (
    <View style={[styles.body, { minHeight: useBodyHeight() }]}>
      {(!hasKeys || kind === 'duration' || kind === 'serving') && <AmountPart {...{ keyboard, request }} />}
      {hasKeys && (
        <NumericKeys
          measurementCode={request.measurementCode}
          hasRange={request.onRangeChange !== undefined}
          onChange={keyboard.change}
        />
      )}
    </View>
  );
}

/** What shows the amount itself, and so is drawn again while it changes. The keys are not. */
function AmountPart({ keyboard, request }: KeyboardBodyProps) {
  const amount = useExternalStore(keyboard.amount);
  const height = useBodyHeight();
  const tab = useExternalStore(keyboard.tab);
  // The store is empty until a field first asks for the keyboard. The hooks stand above this
  // return because their order must not change between drawings.
  if (!amount) return null;
  const part = { request, amount, onChange: keyboard.change };
  if (tab === 'wheel') return <WeightWheel {...part} height={height} />;
  if (tab === 'plates') return <PlatesView {...part} />;
  // An amount that can't be read as a number gives undefined, which counts here as nothing chosen.
  const value = readAmount(amount, request) ?? null;
  switch (getAmountKind(request.measurementCode)) {
    case 'band':
      return <BandKeys value={value} onChange={keyboard.change} />;
    case 'effort':
      return (
        <EffortKeys value={value} onChange={keyboard.change} effortScale={request.effortScale ?? 'RPE'} />
      );
    case 'duration':
      return <DurationBoxes amount={amount} onChange={keyboard.change} />;
    case 'serving':
      return <ServingUnits {...part} />;
    // Their digits need no part of their own here, and the wheel and plates have already returned
    // above.
    case 'weight':
    case 'number':
      return null;
  }
}

const styles = StyleSheet.create({ body: { flex: 1, gap: spacing.sm } });
