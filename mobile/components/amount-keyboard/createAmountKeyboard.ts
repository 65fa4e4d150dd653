import { setGlobalCorvantaKeyboardVisible } from '#/components/keyboard/globalKeyboard';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { getKnownBarKind } from './exercisePlates';
import { getKeyboardNavigationFields, type KeyboardField } from './keyboardNavigation';
import { getAmountKind, type KeyboardRequest } from './keyboardRequest';
import {
  type ChoosableTab,
  hasChosenKeyboardTab,
  type KeyboardTabId,
  pickOpeningKeyboardTab,
  rememberKeyboardTab,
} from './keyboardTabMemory';
import { getRememberedBarWeight } from './plates/barWeightMemory';
import { getDefaultBarWeight } from './plates/plates';
import { openAmount, readAmount, readTypedRange, type TypedAmount } from './typing/typedAmount';
import { getWeightWheelKeyboardEnabled } from './weightWheelSetting';

/** A field that is on the screen. */
export interface ShownField extends Omit<KeyboardField, 'registrationOrder'> {
  /** Asks for the keyboard as a tap on the field does. */
  open: () => void;
  /** Reports the field's place in the window, which is needed to scroll it into view. */
  measure: (report: (top: number, height: number) => void) => void;
  focus: () => void;
}

type RegisteredField = ShownField & { registrationOrder: number };

export type AmountKeyboard = ReturnType<typeof createAmountKeyboard>;

/** The keyboard of one screen. It lives outside React's state, so that a key press draws one cell and nothing else. */
export function createAmountKeyboard() {
  const request = createExternalStore<KeyboardRequest | null>({ initialValue: null });
  const amount = createExternalStore<TypedAmount | null>({ initialValue: null });
  const tab = createExternalStore<KeyboardTabId>({ initialValue: 'numpad' });
  const height = createExternalStore({ initialValue: 0 });
  const fields = new Map<string, RegisteredField>();
  let registrations = 0;
  let awaitedSet: { groupId: string; after: number } | null = null;

  const commit = () => {
    const [field, typed] = [request.getSnapshot(), amount.getSnapshot()];
    if (!field || !typed?.isTyped) return;
    const value = readAmount(typed, field);
    if (value === undefined) return;
    field.onValueCommit?.(value);
    if (value !== null && getAmountKind(field.measurementCode) === 'serving') {
      const { unit, gramsPerUnit } = typed;
      field.onServingCommit?.({ grams: value * gramsPerUnit, quantity: value, unit });
    }
  };

  const showKeyboard = (next: KeyboardRequest) => {
    if (request.getSnapshot()?.inputId === next.inputId) return;
    commit();
    hideKeyboard();
    awaitedSet = null;
    amount.set(openAmount(next, pickBar(next)));
    tab.set(pickTab(next));
    request.set(next);
    setGlobalCorvantaKeyboardVisible(true);
  };

  /** The plan of the field that is typed into came only now: ticking the set above brings it. */
  const replan = (inputId: string, plan: Pick<KeyboardRequest, 'placeholder' | 'plannedFrom'>) => {
    const field = request.getSnapshot();
    if (field?.inputId !== inputId) return;
    const isNew = field.placeholder !== plan.placeholder || field.plannedFrom !== plan.plannedFrom;
    if (isNew) request.set({ ...field, ...plan });
  };

  const dismissKeyboardCommitting = () => {
    if (!request.getSnapshot()) return;
    commit();
    awaitedSet = null;
    request.set(null);
    setGlobalCorvantaKeyboardVisible(false);
  };

  const focusField = () => fields.get(request.getSnapshot()?.inputId ?? '')?.focus();
  /** The key that was pressed vanishes with the keyboard: the focus goes on at the field. */
  const close = () => {
    focusField();
    dismissKeyboardCommitting();
  };

  /** Everything that the person does to the amount goes through here, and nothing else reports a value. */
  const change = (edit: (typed: TypedAmount, field: KeyboardRequest) => TypedAmount) => {
    const [field, before] = [request.getSnapshot(), amount.getSnapshot()];
    if (!field || !before) return;
    const after = edit(before, field);
    if (!amount.set(after) || !after.isTyped) return;
    // Typing on the automatically chosen keys counts as choosing them.
    const isFirstChoice = !hasChosenKeyboardTab() && tab.getSnapshot() === 'numpad';
    if (isFirstChoice && getOfferedTabs(field).length > 1) rememberKeyboardTab('numpad');
    const range = readTypedRange(after);
    if (range) return field.onRangeChange?.(range);
    const value = readAmount(after, field);
    const isKnown = before.isTyped && value === readAmount(before, field) && !readTypedRange(before);
    if (value !== undefined && !isKnown) field.onValueChange?.(value);
  };

  const getFields = () => getKeyboardNavigationFields([...fields.values()]);
  const getNeighbour = (direction: 1 | -1) => {
    const all = getFields();
    const index = all.findIndex((field) => field.inputId === request.getSnapshot()?.inputId);
    return index < 0 ? undefined : all[index + direction];
  };

  const registerField = (field: ShownField) => {
    registrations += 1;
    const registered = { ...field, registrationOrder: registrations };
    fields.set(field.inputId, registered);
    if (awaitedSet && field.groupId === awaitedSet.groupId && (field.setNumber ?? 0) > awaitedSet.after) {
      awaitedSet = null;
      queueMicrotask(field.open);
    }
    return () => {
      if (fields.get(field.inputId) === registered) fields.delete(field.inputId);
      // A field that was only drawn again is registered again by then.
      queueMicrotask(() => {
        const isServed = request.getSnapshot()?.inputId === field.inputId;
        if (isServed && !fields.has(field.inputId)) dismissKeyboardCommitting();
      });
    };
  };

  return {
    request,
    /** Stays what it was while the keyboard slides away. */
    amount,
    tab,
    height,
    getFields,
    getField: (inputId: string): ShownField | undefined => fields.get(inputId),
    getNeighbour,
    registerField,
    change,
    showKeyboard,
    replan,
    dismissKeyboardCommitting,
    close,
    focusField,
    chooseTab: (chosen: ChoosableTab) => {
      rememberKeyboardTab(chosen);
      tab.set(chosen);
    },
    /** Moves to the next or previous field. After the last one the keyboard closes. */
    move: (direction: 1 | -1) => {
      const neighbour = getNeighbour(direction);
      if (neighbour) neighbour.open();
      else close();
    },
    /** One more set for the field's exercise, ready to be typed into. */
    addSet: () => {
      const { groupId, onAddSet } = request.getSnapshot() ?? {};
      if (!onAddSet) return;
      const numbers = getFields().map((field) => (field.groupId === groupId ? (field.setNumber ?? 0) : 0));
      if (groupId) awaitedSet = { groupId, after: Math.max(0, ...numbers) };
      onAddSet();
    },
  };
}

/** The tabs to choose from; a single one needs no choice. */
export function getOfferedTabs({ measurementCode, plateMode = 'none' }: KeyboardRequest): KeyboardTabId[] {
  const kind = getAmountKind(measurementCode);
  if (kind === 'serving' || kind === 'duration') return [kind];
  if (kind !== 'weight') return ['numpad'];
  return [
    'numpad',
    ...(getWeightWheelKeyboardEnabled() ? (['wheel'] as const) : []),
    ...(plateMode === 'none' ? [] : (['plates'] as const)),
  ];
}

function pickTab(request: KeyboardRequest): KeyboardTabId {
  const offered = getOfferedTabs(request);
  const [only] = offered;
  if (only === 'serving' || only === 'duration') return only;
  // Turning a wheel from zero takes long, so keys are offered first for an unknown weight, unless the person has
  // chosen the wheel.
  const isUnknown = (request.currentValue ?? request.placeholder ?? null) === null;
  return isUnknown && !hasChosenKeyboardTab() ? 'numpad' : pickOpeningKeyboardTab(offered);
}

const pickBar = ({ exerciseCode, measurementSystem }: KeyboardRequest) =>
  getRememberedBarWeight(exerciseCode, measurementSystem) ??
  getDefaultBarWeight(getKnownBarKind(exerciseCode), measurementSystem);
