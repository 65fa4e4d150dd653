import type { PlateLoadingMode } from '@corvanta/shared/src/exercises/plateLoading';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { getMeasurementDisplayName } from '@corvanta/shared/src/units/measurementUnit';
import { isBandMeasurement, MOBILE_BAND_OPTIONS } from '@corvanta/shared/src/workout/bands';
import {
  convertDisplayToStored,
  convertStoredToDisplay,
} from '@corvanta/shared/src/workout/measurementConversion';
import { formatDisplayValue, getUnitData } from '@corvanta/shared/src/workout/measurementField';
import { readNumber, readRange } from '@corvanta/shared/src/workout/measurementValue';
import { UNIT_DATA } from '@corvanta/shared/src/workout/unitData.table';
import type { MeasurementValue } from '@corvanta/shared/src/workout/Workout';
import { memo, useEffect, useRef } from 'react';
import { type PressableInstance, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FieldText, TypedFieldText } from './FieldText';
import { usePublishLocalPresence } from './localPresence';
import { useIsFieldKeyboardActive, useOptionalCorvantaKeyboardActions } from './useCorvantaKeyboard';

export interface MeasurementInputProps {
  measurementCode: string;
  /** Stored values, in the code's metric unit. */
  value?: MeasurementValue | undefined;
  placeholder?: MeasurementValue | undefined;
  measurementSystem: MeasurementSystem;
  /** For distances: the unit to show in place of the system's own. */
  preferredUnit?: string | null | undefined;
  editable?: boolean | undefined;
  /** "logged" for a set that is done, "bare" for a value without a field around it. */
  fieldTone?: 'default' | 'logged' | 'bare' | undefined;
  /** Called at every key press with the value to store; null clears it. */
  onChangeValue?: ((value: number | null) => void) | undefined;
  isPerSide?: boolean | undefined;
  allowZero?: boolean | undefined;
  inputId: string;
  keyboardGroupId?: string | undefined;
  keyboardGroupOrder?: number | undefined;
  keyboardSetNumber?: number | undefined;
  keyboardFieldOrder?: number | undefined;
  exerciseCode?: string | undefined;
  /** Where live partners see what is typed. */
  cellKey?: string | undefined;
  plateLoadingMode?: PlateLoadingMode | undefined;
  onAddSet?: (() => void) | undefined;
  enablePushupAutoCount?: boolean | undefined;
  enableLapCounter?: boolean | undefined;
  enablePaceMap?: boolean | undefined;
  onLapsRecorded?: ((laps: number[]) => void) | undefined;
}

/** One measurement of one set, shown and typed in the person's own units. */
export const MeasurementInput = memo(function MeasurementInput(props: MeasurementInputProps) {
  const { measurementCode: code, value, placeholder, measurementSystem: system } = props;
  const { editable = true, fieldTone = 'default', allowZero = false, inputId } = props;
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const isActive = useIsFieldKeyboardActive(inputId);
  const { field, open } = useKeyboardField(props, isActive);

  const unit = unitOf(props);
  const show = (stored: MeasurementValue | undefined, withZero: boolean) =>
    bandLabel(code, stored) ?? formatDisplayValue(code, system, stored, unit, withZero);
  const text = show(value, allowZero);
  const plan = show(placeholder, false);
  const isField = editable && fieldTone !== 'bare';
  const content = isActive ? (
    <TypedFieldText stored={text} placeholder={plan} />
  ) : (
    <FieldText text={text} placeholder={plan} isStrong={fieldTone !== 'bare'} />
  );
  if (!isField) return <View style={styles.cell}>{content}</View>;

  const spoken = [
    t(getMeasurementDisplayName(code)),
    props.keyboardSetNumber && `${t('Set')} ${props.keyboardSetNumber}`,
  ];
  return (
    <PressableOpacity
      ref={field}
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      aria-valuetext={text || plan}
      accessibilityState={{ selected: isActive }}
      haptic="selection"
      activeOpacity={0.85}
      onPress={() => open()}
      style={[
        styles.cell,
        styles.field,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: isActive ? colors.card : fieldTone === 'logged' ? 'transparent' : colors.surface,
          borderColor: isActive ? colors.primary : 'transparent',
        },
      ]}
    >
      {content}
    </PressableOpacity>
  );
});

function unitOf({ measurementCode, measurementSystem, preferredUnit }: MeasurementInputProps) {
  const preferred = measurementCode === 'DISTANCE' && preferredUnit ? UNIT_DATA[preferredUnit] : undefined;
  return preferred ?? getUnitData(measurementCode, measurementSystem);
}

const bandLabel = (code: string, stored: MeasurementValue | undefined) =>
  isBandMeasurement(code)
    ? MOBILE_BAND_OPTIONS.find((band) => band.value === readNumber(stored))?.label
    : undefined;

/** Registers the field with the keyboard, and asks for the keyboard with the values of that moment. */
function useKeyboardField(props: MeasurementInputProps, isActive: boolean) {
  const keyboard = useOptionalCorvantaKeyboardActions();
  const publish = usePublishLocalPresence(props.cellKey, isActive);
  const latest = useLatest({ props, publish });
  const view = useRef<PressableInstance>(null);

  const open = (hint?: unknown) => {
    const { current } = latest;
    keyboard?.showKeyboard({
      ...toRequest(current.props),
      hint,
      onValueChange: (typed) => {
        const { props: now, publish: tell } = latest.current;
        tell(typed === null ? '' : String(typed));
        now.onChangeValue?.(typed === null ? null : toStored(now, typed));
      },
    });
  };
  const latestOpen = useLatest(open);

  const { editable = true, inputId, measurementCode } = props;
  const { keyboardGroupId: groupId, keyboardGroupOrder: groupOrder } = props;
  const { keyboardSetNumber: setNumber, keyboardFieldOrder: fieldOrder } = props;
  useEffect(() => {
    if (!editable) return;
    return keyboard?.registerField({
      inputId,
      measurementCode,
      groupId,
      groupOrder,
      setNumber,
      fieldOrder,
      open: () => latestOpen.current(),
      measure: (report) => view.current?.measureInWindow((_x, top, _width, height) => report(top, height)),
    });
  }, [editable, fieldOrder, groupId, groupOrder, inputId, keyboard, latestOpen, measurementCode, setNumber]);
  return { field: view, open };
}

function toRequest(props: MeasurementInputProps) {
  const { measurementCode, measurementSystem, allowZero = false } = props;
  const unit = unitOf(props);
  const toShown = (stored: MeasurementValue | undefined) => {
    const number = readNumber(stored);
    return number === null ? null : convertStoredToDisplay(measurementCode, measurementSystem, number, unit);
  };
  return {
    inputId: props.inputId,
    measurementCode,
    measurementSystem,
    currentValue: toShown(props.value) || (allowZero ? toShown(props.value) : null),
    placeholder: toShown(props.placeholder),
    plannedFrom: toShown(readRange(props.placeholder)?.min),
    allowZero,
    unitSuffix: measurementCode === 'REPS' || measurementCode === 'RPE' ? null : unit?.unitShort.unitName,
    isPerSide: props.isPerSide,
    plateMode: props.plateLoadingMode,
    exerciseCode: props.exerciseCode,
    setNumber: props.keyboardSetNumber,
    groupId: props.keyboardGroupId,
    onAddSet: props.onAddSet,
    enablePushupAutoCount: props.enablePushupAutoCount,
    enableLapCounter: props.enableLapCounter,
    enablePaceMap: props.enablePaceMap,
    onLapsRecorded: props.onLapsRecorded,
  };
}

const toStored = (props: MeasurementInputProps, typed: number) =>
  convertDisplayToStored(props.measurementCode, props.measurementSystem, typed, unitOf(props));

const styles = StyleSheet.create({
  cell: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  field: { borderWidth: 2 },
});
