/*
 * Lets a reader set up a workout and watch the number of exercises shrink with each choice. One
 * state object holds all settings; the controls change it through change, and funnelOf works out
 * the counts anew at each render, so the rows can't lag behind. Time, focus, goal, gym and cardio
 * move the numbers. Which row is open is kept apart from the settings.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Stepper } from '#/components/pickers/Stepper';
import { Separator } from '#/components/rows/Separator';
import type { IconName } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { Panel } from '../../page-kit/Panel';
import { ControlRow } from './ControlRow';
import { FunnelRow } from './FunnelRow';
import {
  type ControlName,
  controlValue,
  funnelOf,
  OPTIONS,
  TIME,
  VIRAD_START,
  type ViradState,
} from './viradControls';
import { POOL_SIZE } from './viradPool.table';

/**
 * Each name picks the choices, the closed value and the open row, while the array's order is the
 * order on screen.
 */
const CONTROLS: readonly { name: ControlName; icon: IconName; label: string }[] = [
  { name: 'time', icon: 'time-outline', label: 'Time' },
  { name: 'focus', icon: 'body-outline', label: 'What to train' },
  { name: 'goal', icon: 'flag-outline', label: 'Goal' },
  { name: 'gym', icon: 'barbell-outline', label: 'What you have' },
  { name: 'style', icon: 'repeat-outline', label: 'Order' },
  { name: 'extras', icon: 'add-circle-outline', label: 'Extras' },
];

/** The choices that a made workout goes by, and what each leaves of the exercises. They change this page alone. */
export function ViradTrial() {
  const [state, setState] = useState(VIRAD_START);
  // One name and not a set, so opening a row closes the one before. Null means that all are
  // closed.
  const [open, setOpen] = useState<ControlName | null>('time');
  // Merges the part into the settings of this render, so the other choices stay as they are.
  const change = (part: Partial<ViradState>) => setState({ ...state, ...part });
  const { afterGear, afterFocus, picked } = funnelOf(state);
  // From widest to narrowest, as each bar is measured against the first. The last row is the
  // emphasised one, so the session's count has to stay at the end.
  const rows = [
    { value: POOL_SIZE, label: 'Exercises for strength and core' },
    { value: afterGear, label: 'Fit your equipment and experience' },
    { value: afterFocus, label: 'Train what you want to train' },
    { value: picked, label: 'Make up your session' },
  ];

  // Time and extras have no list in OPTIONS and must be handled before the lookup at the end. This
  // runs for closed rows as well; ControlRow leaves out what isn't open.
  const choicesOf = (name: ControlName) => {
    if (name === 'time') {
      return (
        <View style={styles.time}>
          <Stepper
            size="lg"
            label="Time"
            text={String(state.minutes)}
            unit={TIME.unit}
            isLeast={state.minutes <= TIME.least}
            isMost={state.minutes >= TIME.most}
            onStep={(direction) => change({ minutes: state.minutes + direction * TIME.step })}
          />
        </View>
      );
    }
    // Extras are independent of each other, hence checkboxes that flip their own flag, where the
    // lists below are radios that replace one value.
    if (name === 'extras') {
      return (['warmup', 'cardio'] as const).map((extra) => (
        <Chip
          key={extra}
          label={extra === 'warmup' ? 'Warm-up sets' : 'Cardio'}
          active={state[extra]}
          accessibilityRole="checkbox"
          accessibilityState={{ checked: state[extra] }}
          onPress={() => change({ [extra]: !state[extra] })}
        />
      ));
    }
    // Name is also the key in the state, so one handler serves all four lists.
    return OPTIONS[name].map(({ value, label }) => (
      <Chip
        key={value}
        label={label}
        active={state[name] === value}
        accessibilityRole="radio"
        accessibilityState={{ checked: state[name] === value }}
        onPress={() => change({ [name]: value })}
      />
    ));
  };

  // Pressing the open row sets null and closes it; pressing another moves the opening there.
  return (
    <>
      <Panel padded={false} style={styles.controls}>
        {CONTROLS.map(({ name, icon, label }, index) => (
          <View key={name}>
            {index > 0 && <Separator mx={spacing.lg} />}
            <ControlRow
              icon={icon}
              label={label}
              value={controlValue(name, state)}
              isOpen={open === name}
              onPress={() => setOpen(open === name ? null : name)}
            >
              {choicesOf(name)}
            </ControlRow>
          </View>
        ))}
      </Panel>
      <Panel caption="From the library to your session" style={styles.funnel}>
        {rows.map(({ value, label }, index) => (
          <FunnelRow
            key={label}
            index={index}
            ratio={value / POOL_SIZE}
            value={value}
            label={label}
            emphasis={index === rows.length - 1}
          />
        ))}
      </Panel>
    </>
  );
}

const styles = StyleSheet.create({
  controls: { gap: 0 },
  funnel: { gap: spacing.lg },
  time: { flex: 1 },
});
