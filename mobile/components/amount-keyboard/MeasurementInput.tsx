/*
 * Shows one stored measurement in the person's units and, when pressed, opens the app's keyboard
 * on it. Stored values become shown numbers on their way into the keyboard's request, and typed
 * numbers become stored ones before they reach the parent. While the field is active, its text
 * follows the keyboard's amount instead of the value prop. An effect registers the field so that
 * the keyboard can open, measure and focus it. The callbacks read the current props through refs,
 * so an ordinary render does not register the field again.
 */
import type { PlateLoadingMode } from '@corvanta/shared/src/training/equipment/plateLoading';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { RecordedLap } from '@corvanta/shared/src/training/laps/lapSets';
import { readRange } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { MeasurementValue } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { memo, useEffect, useId, useRef } from 'react';
import { type PressableInstance, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useLatest } from '#/hooks/useLatest';
import { getT } from '#/lib/localization/chosenLanguage';
import { useLocalization } from '#/lib/localization/useLocalization';
import {
  type FieldMeasure,
  getFieldUnit,
  toShownNumber,
  toShownText,
  toStoredNumber,
  toTypedText,
} from './fieldValue';
import { FieldText, TypedFieldText } from './FieldText';
import { nameOfField } from './keyboardRequest';
import { usePublishLocalPresence } from './localPresence';
import {
  useIsFieldKeyboardActive,
  useIsFieldKeyboardPaired,
  useOptionalCorvantaKeyboardActions,
} from './useCorvantaKeyboard';

export interface MeasurementInputProps extends FieldMeasure {
  /** Stored values, in the code's metric unit. */
  value?: MeasurementValue | undefined;
  /**
   * The planned value, also in stored units. It may be a range, whose lower end is then sent along
   * as the start for plus and minus.
   */
  placeholder?: MeasurementValue | undefined;
  editable?: boolean | undefined;
  /** "logged" for a set that is done, "bare" for a value without a field around it. */
  fieldTone?: 'default' | 'logged' | 'bare' | undefined;
  /** Called at every key press with the value to store; null clears it. */
  onChangeValue?: ((value: number | null) => void) | undefined;
  /** For a plan's repetitions, which may be a range such as "8-12". */
  onChangeRange?: ((range: string) => void) | undefined;
  isPerSide?: boolean | undefined;
  /**
   * Whether 0 is a value of its own. Without it the keyboard opens empty on a stored 0, except on
   * the RIR scale.
   */
  allowZero?: boolean | undefined;
  inputId: string;
  keyboardGroupId?: string | undefined;
  keyboardGroupOrder?: number | undefined;
  keyboardSetNumber?: number | undefined;
  /** What the set is called aloud, where it isn't just its number. */
  setName?: string | undefined;
  keyboardFieldOrder?: number | undefined;
  exerciseCode?: string | undefined;
  /** The name under which partners of a live session see what is typed. */
  cellKey?: string | undefined;
  plateLoadingMode?: PlateLoadingMode | undefined;
  onAddSet?: (() => void) | undefined;
  enablePushupAutoCount?: boolean | undefined;
  enableLapCounter?: boolean | undefined;
  enablePaceMap?: boolean | undefined;
  enableHeartRateMonitor?: boolean | undefined;
  onLapsRecorded?: ((laps: RecordedLap[]) => void) | undefined;
}

/**
 * Drawn in a resting field that has neither a value nor a plan. An active field without them stays
 * blank and shows only the caret.
 */
const NOTHING_YET = '–';

/** One measurement of one set, shown and typed in the person's own units. */
export const MeasurementInput = memo(function MeasurementInput(props: MeasurementInputProps) {
  const { value, placeholder } = props;
  const { editable = true, fieldTone = 'default', allowZero = false, inputId } = props;
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const isActive = useIsFieldKeyboardActive(inputId);
  const isPaired = useIsFieldKeyboardPaired(inputId);
  const { field, open } = useKeyboardField(props, isActive);

  const valueId = useId();
  const text = toShownText(props, value, allowZero);
  const plan = toShownText(props, placeholder, allowZero);
  const isField = editable && fieldTone !== 'bare';
  const content = isActive ? (
    <TypedFieldText id={valueId} stored={text} placeholder={plan} />
  ) : (
    <FieldText id={valueId} text={text} placeholder={plan || NOTHING_YET} isStrong={fieldTone !== 'bare'} />
  );
  if (!isField) return <View style={styles.cell}>{content}</View>;

  return (
    <PressableOpacity
      ref={field}
      accessibilityLabel={spokenNameOf(props, t)}
      aria-valuetext={text || plan}
      // Buttons have no value in browsers, so screen readers read the text that is drawn inside.
      aria-describedby={valueId}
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
          borderColor: colorWithOpacity(colors.primary, isActive ? 1 : isPaired ? 0.3 : 0),
        },
      ]}
    >
      {content}
    </PressableOpacity>
  );
});

/**
 * Joins what is measured and which set it belongs to, as in a field name followed by "Set 2". The
 * effort scale takes the place of the field name, and setName that of the number. Missing parts
 * are filtered out so that no stray comma is read aloud.
 */
const spokenNameOf = (props: MeasurementInputProps, t: Translate) =>
  [
    props.effortScale ?? t(nameOfField(props.measurementCode)),
    props.setName ?? (props.keyboardSetNumber && t('Set {number}', { number: props.keyboardSetNumber })),
  ]
    .filter(Boolean)
    .join(', ');

/** Registers the field with the keyboard, and asks for the keyboard with the values of that moment. */
function useKeyboardField(props: MeasurementInputProps, isActive: boolean) {
  const keyboard = useOptionalCorvantaKeyboardActions();
  const publish = usePublishLocalPresence(props.cellKey, isActive);
  // The keyboard holds on to the callbacks it got when it opened, while the parent may render many
  // times during typing. Through this ref they reach the props and the publish function of the
  // latest render.
  const latest = useLatest({ props, publish });
  const view = useRef<PressableInstance>(null);

  const open = (hint?: unknown) => {
    const { current } = latest;
    keyboard?.showKeyboard({
      ...toRequest(current.props),
      spokenName: spokenNameOf(current.props, getT()),
      hint,
      // The number arrives in shown units. Partners get it as text in the form in which it is
      // typed, and the parent gets it converted for storing. An emptied field sends partners an
      // empty string and the parent null.
      onValueChange: (typed) => {
        const { props: now, publish: tell } = latest.current;
        tell(typed === null ? '' : toTypedText(now, typed));
        now.onChangeValue?.(typed === null ? null : toStoredNumber(now, typed));
      },
      ...(current.props.onChangeRange && {
        // A range is passed on as text, without unit conversion. The key is left out of the
        // request when the parent takes no ranges, and a typed dash then starts a new number
        // instead.
        onRangeChange: (range) => {
          latest.current.publish(range);
          latest.current.props.onChangeRange?.(range);
        },
      }),
    });
  };
  // A new open function is made at each render. Registering through this ref keeps it out of the
  // effect's dependencies, which would otherwise remove and add the field every time.
  const latestOpen = useLatest(open);

  const { editable = true, inputId, measurementCode } = props;
  const { keyboardGroupId: groupId, keyboardGroupOrder: groupOrder } = props;
  const { keyboardSetNumber: setNumber, keyboardFieldOrder: fieldOrder } = props;
  useEffect(() => {
    if (!editable) return;
    // The returned function is the effect's cleanup, so a field leaves the keyboard's list when it
    // unmounts, stops being editable or changes its place in the order.
    return keyboard?.registerField({
      inputId,
      measurementCode,
      groupId,
      groupOrder,
      setNumber,
      fieldOrder,
      open: () => latestOpen.current(),
      // With no view mounted, report is not called at all, so the caller cannot count on an
      // answer.
      measure: (report) => view.current?.measureInWindow((_x, top, _width, height) => report(top, height)),
      focus: () => view.current?.focus(),
    });
  }, [editable, fieldOrder, groupId, groupOrder, inputId, keyboard, latestOpen, measurementCode, setNumber]);

  // The request holds a copy of the plan from the moment of opening, so a plan that changes while
  // the field is active has to be sent again. The two values are taken out of the object because
  // toPlan returns a new one each time, which as a dependency would run the effect at every
  // render.
  const { placeholder, plannedFrom } = toPlan(props);
  useEffect(() => {
    if (isActive) keyboard?.replan(inputId, { placeholder, plannedFrom });
  }, [inputId, isActive, keyboard, placeholder, plannedFrom]);
  return { field: view, open };
}

/**
 * For a plan of "8-12" plannedFrom is 8, and a first press on plus then reports 9.
 */
const toPlan = (props: MeasurementInputProps) => ({
  placeholder: toShownNumber(props, props.placeholder),
  plannedFrom: toShownNumber(props, readRange(props.placeholder)?.min),
});

function toRequest(props: MeasurementInputProps) {
  const { measurementCode, measurementSystem, effortScale, allowZero = false } = props;
  // A stored weight of 0 is sent as null unless zero is allowed, whereas 0 on the RIR scale is
  // sent as 0. For the same reason the request's allowZero is true on that scale, whatever the
  // prop says.
  const currentValue = toShownNumber(props, props.value);
  // With no reps left the effort is at its highest.
  const isEmpty = currentValue === 0 && !allowZero && effortScale !== 'RIR';
  return {
    inputId: props.inputId,
    measurementCode,
    measurementSystem,
    effortScale,
    currentValue: isEmpty ? null : currentValue,
    ...toPlan(props),
    allowZero: allowZero || effortScale === 'RIR',
    unitSuffix:
      measurementCode === 'REPS' || measurementCode === 'RPE'
        ? null
        : getFieldUnit(props)?.unitShort.unitName,
    isPerSide: props.isPerSide,
    plateMode: props.plateLoadingMode,
    exerciseCode: props.exerciseCode,
    setNumber: props.keyboardSetNumber,
    groupId: props.keyboardGroupId,
    onAddSet: props.onAddSet,
    enablePushupAutoCount: props.enablePushupAutoCount,
    enableLapCounter: props.enableLapCounter,
    enablePaceMap: props.enablePaceMap,
    enableHeartRateMonitor: props.enableHeartRateMonitor,
    onLapsRecorded: props.onLapsRecorded,
  };
}

const styles = StyleSheet.create({
  cell: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  field: { borderWidth: 2 },
});
