/*
 * Lets the user choose the unit in which a serving is counted, and passes the choice on with its
 * weight in grams. It draws nothing when there is just one unit.
 */
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import type { KeyboardRequest, ServingOption } from '../keyboardRequest';
import { chooseServing, type TypedAmount } from '../typing/typedAmount';
import type { EditAmount } from './editAmount';

interface ServingUnitsProps {
  request: KeyboardRequest;
  amount: TypedAmount;
  onChange: EditAmount;
}

const GRAMS: ServingOption = { unit: 'g', gramsPerUnit: 1 };

/** What the typed quantity counts. */
export function ServingUnits({ request, amount, onChange }: ServingUnitsProps) {
  // A missing list and an empty one both become grams alone, and so end in the return below.
  const options = request.servingOptions?.length ? request.servingOptions : [GRAMS];
  if (options.length === 1) return null;
  return (
    <SegmentedControl
      scrollable={options.length > 3}
      items={options.map(({ unit }) => ({ value: unit, label: unit }))}
      value={amount.unit}
      onChange={(unit) => {
        // The control gives back the unit's text, so units must differ within the list: of two
        // alike, the first would be taken.
        const option = options.find((one) => one.unit === unit);
        if (option) onChange((before) => chooseServing(before, option.unit, option.gramsPerUnit));
      }}
    />
  );
}
