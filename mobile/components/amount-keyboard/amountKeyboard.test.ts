/*
 * Runs the keyboard's stores and typing functions without drawing a screen. Each startApp call
 * loads the modules afresh, so what they held in memory is gone while the device's storage stays,
 * as between two runs of the app. A test opens a request, presses keys or applies a change, and
 * compares the reported values and the store snapshots with what is expected. Storage writes and
 * the effects of adding or removing fields come later, which is why tests wait for them with
 * vi.waitFor or an awaited microtask.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { keepLastPerson } from '#/lib/session/userCache';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { getKeyboardNavigationFields } from './keyboardNavigation';
import type { KeyboardRequest } from './keyboardRequest';
import { getRpeOptionForValue, getRpeRangeLabel, getSetTypeEffortRingValues } from './rpeScale';

// Takes the place of the platform's keyboard module, so that hiding the system keyboard does
// nothing here.
vi.mock('#/platform/keyboard/keyboard', () => ({ hideKeyboard: () => {} }));

// Storage outlives startApp, so a tab or bar remembered in one test would reach the next without
// this.
beforeEach(wipeDevice);

/** The keyboard of a new run of the app: only what is stored is left of earlier ones. */
async function startApp() {
  // Imports are cached, so without the reset a second startApp would get the same modules with
  // their memory still filled.
  vi.resetModules();
  // These are imported here and not at the top of the file, because they must be the same fresh
  // instances that the new keyboard uses.
  const [create, typing, tabs, bars, setting, global] = await Promise.all([
    import('./createAmountKeyboard'),
    import('./typing/typedAmount'),
    import('./keyboardTabMemory'),
    import('./plates/barWeightMemory'),
    import('./weightWheelSetting'),
    import('#/components/keyboard/globalKeyboard'),
  ]);
  const keyboard = create.createAmountKeyboard();
  const reported: (number | null)[] = [];
  const onValueChange = (value: number | null) => void reported.push(value);
  return {
    ...create,
    ...typing,
    ...tabs,
    ...bars,
    ...setting,
    ...global,
    keyboard,
    reported,
    // Later spreads win, so a request can replace any default, the reporting callback included.
    // The reported list runs on over all fields opened in one app, which is why some tests slice
    // it.
    open: (request: Partial<KeyboardRequest> = {}) =>
      keyboard.showKeyboard({ ...weight, onValueChange, ...request }),
    // Each character is one key and "<" erases, so "<5" on 80 leaves 8 and then 85.
    press: (keys: string) => {
      for (const key of keys) {
        if (key === '<') keyboard.change(typing.eraseKey);
        else keyboard.change((amount, field) => typing.pressKey(amount, key, field));
      }
    },
  };
}

/**
 * The request that open starts from. Tests that go on to another field pass their own inputId.
 */
const weight: KeyboardRequest = {
  inputId: 'a:set:1:WEIGHT',
  measurementCode: 'WEIGHT',
  measurementSystem: 'metric',
};

// These are values that the keyboard's own form may not hold exactly, such as 90.4 seconds.
// Nothing may be reported or committed unless the person changes something, or merely looking at a
// field would alter the stored value.
test.each<[string, Partial<KeyboardRequest>]>([
  ['pounds between two whole ones', { measurementSystem: 'imperial', currentValue: 220.46 }],
  ['a range, which is no number', { measurementCode: 'REPS', plannedFrom: 8 }],
  ['a duration of part of a second', { measurementCode: 'DURATION', currentValue: 90.4 }],
  ['a weight on the plates that were used last', { plateMode: 'barbell', currentValue: 61.1 }],
])('opening and leaving %s changes nothing', async (_what, request) => {
  const { keyboard, open, reported, rememberKeyboardTab } = await startApp();
  // Makes plates the preferred tab, so that the barbell case opens on them before the switch to
  // the number keys.
  rememberKeyboardTab('plates');
  const onValueCommit = vi.fn<(value: number | null) => void>();
  open({ ...request, onValueCommit });
  keyboard.chooseTab('numpad');
  keyboard.dismissKeyboardCommitting();
  expect(reported).toEqual([]);
  expect(onValueCommit).not.toHaveBeenCalled();
});

// The last column lists one report for each key that changed the number. In "130" on a clock the
// digits fill up from the right: 0:01, 0:13, then 1:30, which is 90 seconds. "900" passes through
// 90 seconds and ends at 9:00, or 540. A key with no effect, like the point in repetitions, leaves
// no entry.
test.each<[string, Partial<KeyboardRequest>, string, (number | null)[]]>([
  ['the first digit replaces the value', { currentValue: 80 }, '10', [1, 10]],
  ['deleting shortens it', { currentValue: 80 }, '<5', [8, 85]],
  ['an emptied field has no value', { currentValue: 8 }, '<', [null]],
  ['a point alone is no number', { currentValue: 80 }, '.', []],
  ['and becomes one', { currentValue: 80 }, '.5', [0.5]],
  ['repetitions are whole', { measurementCode: 'REPS' }, '1.2', [1, 12]],
  ['a clock is typed like an oven', { measurementCode: 'DURATION' }, '130', [1, 13, 90]],
  ['seconds past a minute stay as typed', { measurementCode: 'DURATION' }, '900', [9, 90, 540]],
])('typing: %s', async (_rule, request, keys, expected) => {
  const { open, press, reported } = await startApp();
  open(request);
  press(keys);
  expect(reported).toEqual(expected);
});

test('a plan takes a range, and where one number stands a dash begins it anew', async () => {
  const { open, press, reported } = await startApp();
  const ranges: string[] = [];
  const onRangeChange = (range: string) => void ranges.push(range);
  open({ measurementCode: 'REPS', onRangeChange });
  press('8-10');
  // Only the 8 is reported as a number. "8-" and "8-1" report nothing, and the finished "8-10"
  // goes to the range callback alone.
  expect([reported, ranges]).toEqual([[8], ['8-10']]);
  press('<<<');
  // Three deletions leave "8", a plain number again, so it comes back through the number callback.
  expect(reported).toEqual([8, 8]);
  open({ inputId: 'logged', measurementCode: 'REPS' });
  press('8-10');
  // Without a range callback the dash reports nothing itself but clears the way: 8, then 1 and 10
  // as a new number.
  expect(reported.slice(2)).toEqual([8, 1, 10]);
});

test('keys append until the text is full', async () => {
  const { appendNumericKey } = await import('./typing/appendNumericKey');
  // The columns are the text, the key, whether a point is allowed and the result. Leaving the
  // third out allows it. A lone 0 gives way to a digit but stays before a point, a second point is
  // ignored, and a ninth digit is dropped.
  const cases: [string, string, boolean | undefined, string][] = [
    ['', '.', undefined, '.'],
    ['', '.', false, ''],
    ['0', '.', undefined, '0.'],
    ['0', '7', undefined, '7'],
    ['12.5', '.', undefined, '12.5'],
    ['1234567', '8', undefined, '12345678'],
    ['12345678', '9', undefined, '12345678'],
  ];
  for (const [text, key, decimals, expected] of cases) {
    expect(appendNumericKey(text, key, decimals)).toBe(expected);
  }
});

// A 0 opens empty unless zero is allowed or the measure is bodyweight minus assistance. Weights
// round, 2.257 to 2.26, while repetitions are cut, 7.999 to 7. Seconds become a clock and a band
// number becomes its letter.
test.each([
  [{ currentValue: 0 }, ''],
  [{ currentValue: 0, allowZero: true }, '0'],
  [{ currentValue: 0, measurementCode: 'BODYWEIGHT_MINUS_ASSISTANCE' }, '0'],
  [{ currentValue: 2.257 }, '2.26'],
  [{ currentValue: 7.999, measurementCode: 'REPS' }, '7'],
  [{ currentValue: 90, measurementCode: 'HOLD_DURATION' }, '1:30'],
  [{ currentValue: 3, measurementCode: 'RESISTANCE_BAND' }, 'M'],
] satisfies [Partial<KeyboardRequest>, string][])('%o opens as "%s"', async (request, text) => {
  const { keyboard, open, showAmount } = await startApp();
  open(request);
  const [amount, field] = [keyboard.amount.getSnapshot(), keyboard.request.getSnapshot()];
  expect(amount && field && showAmount(amount, field)).toBe(text);
});

test('plus and minus begin at the plan', async () => {
  const { keyboard, open, reported, stepAmount } = await startApp();
  const step = (direction: 1 | -1) =>
    keyboard.change((amount, field) => stepAmount(amount, direction, field));
  open({ placeholder: 60 });
  step(1);
  step(-1);
  open({ inputId: 'reps', measurementCode: 'REPS', plannedFrom: 8 });
  step(1);
  open({ inputId: 'empty' });
  step(-1);
  // The weight goes from the planned 60 to 62.5 and back, the repetitions from the planned 8 to 9.
  // With neither value nor plan, minus stops at 0 and does not go negative.
  expect(reported).toEqual([62.5, 60, 9, 0]);
});

test('a step of a food amount is that of the unit that is chosen now', async () => {
  const { keyboard, open, stepAmount, chooseServing } = await startApp();
  open({ measurementCode: 'FOOD_AMOUNT', currentValue: 1, initialUnit: 'cup', initialGramsPerUnit: 240 });
  const textAfterStep = () => {
    keyboard.change((amount, field) => stepAmount(amount, 1, field));
    return keyboard.amount.getSnapshot()?.text;
  };
  // A cup moves by a half, so 1 becomes 1.5. Changing to grams keeps that number, and the gram
  // step of 10 makes it 11.5. The unit in the request was only the initial one.
  expect(textAfterStep()).toBe('1.5');
  keyboard.change((amount) => chooseServing(amount, 'g', 1));
  expect(textAfterStep()).toBe('11.5');
});

test('there are five bands', async () => {
  const { keyboard, open, press, reported, stepAmount } = await startApp();
  open({ measurementCode: 'RESISTANCE_BAND', currentValue: 5 });
  keyboard.change((amount, field) => stepAmount(amount, 1, field));
  press('7013');
  keyboard.change((amount, field) => stepAmount(amount, -1, field));
  open({ inputId: 'light', measurementCode: 'RESISTANCE_BAND', currentValue: 1 });
  keyboard.change((amount, field) => stepAmount(amount, -1, field));
  // Plus at band 5 stays at 5 and is still reported. The keys 7 and 0 name no band and report
  // nothing, 1 and 3 each replace the band, and minus then gives 2. The last 1 is the lowest band,
  // which minus cannot leave.
  expect(reported).toEqual([5, 1, 3, 2, 1]);
});

test('plates build the weight, and another bar changes only what they built', async () => {
  const { keyboard, open, reported, putPlateOn, takePlateOff, chooseBar } = await startApp();
  open({ plateMode: 'barbell', currentValue: 62.5 });
  const platesOn = () => keyboard.amount.getSnapshot()?.plates;
  // Plates are listed for one side: 62.5 less the bar of 20 leaves 42.5, or 21.25 a side.
  expect(platesOn()).toEqual([20, 1.25]);
  keyboard.change((amount, field) => chooseBar(amount, 15, field));
  // The weight was not built from plates yet, so it stays at 62.5 and the plates are worked out
  // again: 47.5 over a bar of 15 is 23.75 a side. Nothing is reported.
  expect([platesOn(), reported]).toEqual([[20, 2.5, 1.25], []]);
  keyboard.change((amount, field) => takePlateOff(amount, 1.25, field));
  keyboard.change((amount, field) => putPlateOn(amount, 20, field));
  expect(platesOn()).toEqual([20, 20, 2.5]); // two twenties stay two twenties
  keyboard.change((amount, field) => chooseBar(amount, 20, field));
  // Without the 1.25 the bar of 15 carries 22.5 a side, which makes 60, and another 20 a side
  // makes 100. The plates now define the weight, so the heavier bar keeps them and raises it to
  // 105.
  expect(reported).toEqual([60, 100, 105]);
});

/**
 * A registration whose callbacks do nothing, for tests that care only about the field being there;
 * more overrides any part of it.
 */
const field = (inputId: string, more: object = {}) => ({
  inputId,
  measurementCode: 'REPS',
  open: () => {},
  measure: () => {},
  focus: () => {},
  ...more,
});

test('fields are gone through card by card, set by set, column by column', () => {
  const cell = (inputId: string, groupOrder: number | undefined, setNumber: number, code: string) => ({
    inputId,
    measurementCode: code,
    groupId: inputId.slice(0, 1),
    groupOrder,
    setNumber,
  });
  // Registered out of order on purpose, since the order must come from group, set and measure. The
  // food field belongs to no group and comes last.
  const registered = [
    cell('b1w', 1, 1, 'WEIGHT'),
    cell('a2w', 0, 2, 'WEIGHT'),
    cell('a1w', 0, 1, 'WEIGHT'),
    cell('a1r', 0, 1, 'REPS'),
    cell('a2r', 0, 2, 'REPS'),
    { inputId: 'x', measurementCode: 'FOOD_AMOUNT' },
  ].map((one, index) => ({ ...one, registrationOrder: index + 1 }));
  const order = getKeyboardNavigationFields(registered).map((one) => one.inputId);
  expect(order).toEqual(['a1w', 'a1r', 'a2w', 'a2r', 'b1w', 'x']);
  // The list handed in must keep its own order, so the sorting may not happen in place.
  expect(registered[0]?.inputId).toBe('b1w');
});

test('an added set is typed into next, and a field that goes away takes the keyboard with it', async () => {
  const { keyboard, open, isGlobalCorvantaKeyboardVisible } = await startApp();
  const opened: string[] = [];
  const register = (setNumber: number) => {
    const inputId = `a:set:${setNumber}:REPS`;
    return keyboard.registerField(
      field(inputId, { groupId: 'a', setNumber, open: () => opened.push(inputId) }),
    );
  };
  register(1);
  const removeSecond = register(2);
  // Adding the set registers its field, as drawing the new row would. The fields' open functions
  // only note their id, so the keyboard itself stays on set 2, which the second half of the test
  // depends on.
  open({ inputId: 'a:set:2:REPS', groupId: 'a', onAddSet: () => void register(3) });
  keyboard.addSet();
  await Promise.resolve();
  expect(opened).toEqual(['a:set:3:REPS']);

  // A field that is removed and registered again before the microtask runs counts as redrawn, and
  // the keyboard stays open.
  removeSecond();
  register(2); // drawn anew
  await Promise.resolve();
  expect(isGlobalCorvantaKeyboardVisible()).toBe(true);
  // Registers set 2 and removes it at once. This time nothing takes its place, so the request is
  // cleared and the keyboard closes.
  keyboard.registerField(field('a:set:2:REPS'))();
  await Promise.resolve();
  expect([keyboard.request.getSnapshot(), isGlobalCorvantaKeyboardVisible()]).toEqual([null, false]);
});

test('a food amount is committed once, with its unit', async () => {
  const { keyboard, open, press, chooseServing } = await startApp();
  const onServingCommit = vi.fn<NonNullable<KeyboardRequest['onServingCommit']>>();
  open({ measurementCode: 'FOOD_AMOUNT', currentValue: 100, onServingCommit });
  press('2');
  keyboard.change((amount) => chooseServing(amount, 'slice', 30));
  keyboard.dismissKeyboardCommitting();
  keyboard.dismissKeyboardCommitting();
  // The typed 2 replaces the 100, and two slices of 30 grams make 60. The second dismissal finds
  // nothing left to commit.
  expect(onServingCommit.mock.calls).toEqual([[{ grams: 60, quantity: 2, unit: 'slice' }]]);
});

test('the liked tab is offered first, in later runs too', async () => {
  const first = await startApp();
  const pick = (app: typeof first) => [
    app.pickOpeningKeyboardTab(['numpad', 'wheel']),
    app.pickOpeningKeyboardTab(['numpad', 'plates']),
    app.pickOpeningKeyboardTab(['numpad', 'wheel', 'plates']),
  ];
  // With nothing remembered the wheel goes before the number keys, and those go before the plates.
  expect(pick(first)).toEqual(['wheel', 'numpad', 'wheel']);
  first.rememberKeyboardTab('plates');
  await vi.waitFor(() => expect(device.plain.size).toBe(1));

  const second = await startApp();
  await second.hydrateKeyboardTabMemory();
  // Plates now lead wherever they are offered. Between the other two the wheel still comes first.
  expect(pick(second)).toEqual(['wheel', 'plates', 'plates']);

  const third = await startApp();
  const loading = third.hydrateKeyboardTabMemory();
  // A choice made during loading is newer than the stored order, so hydrating must not overwrite
  // it.
  third.rememberKeyboardTab('numpad'); // while the stored order is being read
  await loading;
  expect(pick(third)).toEqual(['numpad', 'numpad', 'numpad']);
});

test('an unknown weight is typed, and a planned one turned until somebody types', async () => {
  const { keyboard, open, press } = await startApp();
  const openingTab = (request: Partial<KeyboardRequest>) => {
    open(request);
    return keyboard.tab.getSnapshot();
  };
  expect(openingTab({ inputId: 'planned', placeholder: 60 })).toBe('wheel');
  expect(openingTab({ inputId: 'unknown' })).toBe('numpad');
  // Typing makes the number keys the preferred tab, so the next planned weight opens on them
  // instead of the wheel.
  press('6');
  expect(openingTab({ inputId: 'next', placeholder: 60 })).toBe('numpad');
});

test('the wheel can be turned off', async () => {
  const first = await startApp();
  first.setWeightWheelKeyboardEnabled(false);
  await vi.waitFor(() => expect(device.items.get('mobile-weight-wheel-keyboard')).toBe('false'));
  // A new run has to find the setting in storage. The wheel is then missing even for a barbell
  // weight, which would otherwise have all three tabs.
  const { getOfferedTabs } = await startApp();
  expect(getOfferedTabs({ ...weight, plateMode: 'barbell' })).toEqual(['numpad', 'plates']);
});

test('sixty bars are remembered, by exercise and system, the latest use counting', async () => {
  await keepLastPerson('ada');
  const first = await startApp();
  first.rememberBarWeight(' bench ', 'metric', 15);
  for (let index = 1; index < 60; index += 1) first.rememberBarWeight(`E${index}`, 'metric', 20);
  // Spaces and case do not count in an exercise code, so this updates the first entry and makes it
  // the most recent. The list is at sixty, and E60 therefore pushes out E1, now the oldest. A bar
  // of 0 is kept, while the negative one is ignored and pushes out nothing.
  first.rememberBarWeight('BENCH', 'metric', 10);
  first.rememberBarWeight('E60', 'metric', 0);
  first.rememberBarWeight('E61', 'metric', -5);
  const read = (app: typeof first) =>
    ['bench', 'E1', 'E2', 'E60', 'E61'].map((code) => app.getRememberedBarWeight(code, 'metric'));
  expect(read(first)).toEqual([10, undefined, 20, 0, undefined]);
  expect(first.getRememberedBarWeight('bench', 'imperial')).toBeUndefined();
  const isStored = () => [...device.plain.values()].some((text) => text.includes('E60'));
  await vi.waitFor(() => expect(isStored()).toBe(true));

  const second = await startApp();
  // Set before the stored bars are read, so 7.5 has to survive hydration over the stored 20.
  second.rememberBarWeight('E2', 'metric', 7.5);
  await second.hydrateBarWeightMemory();
  expect(read(second)).toEqual([10, undefined, 7.5, 0, undefined]);
});

test('the bars of everybody on a device go to whoever is signed in first, and to nobody else', async () => {
  const bars = { 'BENCH|metric': 15 };
  device.plain.set('plateCalculatorBarWeights', JSON.stringify({ version: 1, bars }));
  // The first person takes over the shared bars, the second finds none, and the third round shows
  // that the first still has them.
  for (const [person, weight] of [
    ['cleo', 15],
    ['bob', undefined],
    ['cleo', 15],
  ] as const) {
    await keepLastPerson(person);
    const app = await startApp();
    await app.hydrateBarWeightMemory();
    expect(app.getRememberedBarWeight('bench', 'metric')).toBe(weight);
  }
});

test('effort has bands, and a set to failure takes everything', () => {
  const bands = [4.9, 5, 8.5, 10].map((rpe) =>
    getRpeRangeLabel(getRpeOptionForValue(rpe)?.label.source ?? ''),
  );
  // A value between two steps falls into the band below: 4.9 is still in 1-4, and 8.5 in 7-8.
  expect(bands).toEqual(['1-4', '5-6', '7-8', '9-10']);
  // For a failure set the ring shows 10 whatever was entered, here 7, and the planned 8 is
  // dropped.
  expect(getSetTypeEffortRingValues({ setType: 'failure', rpeValue: 7, rpePlaceholder: 8 })).toEqual({
    rpeValue: 10,
    rpePlaceholder: null,
  });
});
