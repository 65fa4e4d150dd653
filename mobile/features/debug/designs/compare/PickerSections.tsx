/*
 * Shows three comparison cards, for sliders, dates and wheels. Each control is fed by state in its
 * own section, and our control and the native one beside it hold separate values, so moving one
 * leaves the other where it is. The native ones come from materialControls, and where that is
 * missing OnPhones stands in their place. The rows aren't inline, since these controls need the
 * card's width.
 */
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { Slider } from '#/components/pickers/Slider';
import { TimeWheelPicker } from '#/components/pickers/TimeWheelPicker';
import { WheelPicker } from '#/components/pickers/WheelPicker';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { CalendarDatePicker } from '#/components/week/CalendarDatePicker';
import { materialControls } from '#/platform/material-controls/materialControls';
import { Compare, OnPhones, Variant } from './Compare';

/**
 * The upper end of both sliders, which lets their values be read as per cent without converting
 * them.
 */
const PERCENT = 100;
/**
 * Stands alone as the row's name where there is no native slider, because a percentage would then
 * belong to nothing.
 */
const NATIVE_SLIDER = 'Compose Slider';

export function SliderSection() {
  const { primary, borderLight } = useThemeColors();
  const [ours, setOurs] = useState(30);
  // Rounded for the name only: a value of 41.6 would read as 42% while the state and the slider
  // keep 41.6.
  const [native, setNative] = useState(30);
  return (
    <Compare
      title="Sliders"
      usage="Slider serves the headphone and partner-peek settings, the meal planner’s macros, the energy calculator and the duration scrubber."
    >
      <Variant
        inline={false}
        name={`Slider · ${ours}%`}
        kind="ours"
        note="Track and thumb follow our own gestures, in whole steps"
      >
        <Slider value={ours} onChange={setOurs} max={PERCENT} accessibilityLabel="Protein share" />
      </Variant>
      <Variant
        inline={false}
        name={materialControls ? `${NATIVE_SLIDER} · ${Math.round(native)}%` : NATIVE_SLIDER}
        kind="native"
        note="Material 3 Slider"
      >
        {materialControls ? (
          <materialControls.Slider
            value={native}
            onChange={setNative}
            max={PERCENT}
            height={44}
            color={primary}
            trackColor={borderLight}
          />
        ) : (
          <OnPhones />
        )}
      </Variant>
    </Compare>
  );
}

export function DateSection() {
  // Ours works with a day as text and the native picker with a Date, hence two states. Both start
  // from functions, so today is worked out at the first render and not again at each later one.
  const [day, setDay] = useState(() => toLocalYmd());
  const [date, setDate] = useState(() => new Date());
  return (
    <Compare title="Dates" usage="CalendarDatePicker stands in sheets and forms wherever a day is chosen.">
      <Variant inline={false} name="CalendarDatePicker" kind="ours" note={day}>
        <CalendarDatePicker value={day} onChange={setDay} />
      </Variant>
      <Variant
        inline={false}
        name="Compose DateTimePicker"
        kind="native"
        note="Material 3, with its own headline"
      >
        {materialControls ? <materialControls.DatePicker value={date} onChange={setDate} /> : <OnPhones />}
      </Variant>
    </Compare>
  );
}

/**
 * Whole kilograms from 40 to 120: place runs from 0 to 80, so the last entry is 40 + 80. Built
 * once for the module, so the wheel gets the same array at every render.
 */
const WEIGHTS = Array.from({ length: 81 }, (_none, place) => ({
  value: 40 + place,
  label: `${40 + place} kg`,
}));

export function WheelSection() {
  // Has to be one of the values in WEIGHTS; 72 is the entry at place 32.
  const [weight, setWeight] = useState(72);
  // Hours and minutes arrive through separate callbacks, and each builds on the latest state
  // rather than on the rendered one. From 7:30, a change to 8 hours and one to 45 minutes before
  // the next render still give 8:45.
  const [time, setTime] = useState({ hours: 7, minutes: 30 });
  return (
    <Compare
      title="Wheels"
      usage="WheelPicker asks for heights, weights and dates of birth; TimeWheelPicker for reminders. Android has no wheel of its own."
    >
      <Variant inline={false} name={`WheelPicker · ${weight} kg`} kind="ours">
        <WheelPicker
          items={WEIGHTS}
          selectedValue={weight}
          onValueChange={setWeight}
          accessibilityLabel="Weight"
        />
      </Variant>
      <Variant inline={false} name="TimeWheelPicker" kind="ours">
        <TimeWheelPicker
          {...time}
          onHoursChange={(hours) => setTime((now) => ({ ...now, hours }))}
          onMinutesChange={(minutes) => setTime((now) => ({ ...now, minutes }))}
        />
      </Variant>
    </Compare>
  );
}
