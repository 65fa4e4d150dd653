/*
 * Shows the switches of the app and of the platform in one card, each as a pair with one off and
 * one on. A row passes a draw function to SwitchPair, which owns the two values and calls it once
 * for each, so every row can be flipped without touching the others. The rows differ in the
 * component they draw and in the colours they give it. The last one needs materialControls and
 * falls back to OnPhones.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { type ReactNode, useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { ThemedSwitch } from '#/components/inputs/ThemedSwitch';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { materialControls } from '#/platform/material-controls/materialControls';
import { PlatformSwitch } from '#/platform/switch/PlatformSwitch';
import { Compare, OnPhones, Variant } from './Compare';

/**
 * Called as a plain function and not mounted as a component, so a hook used in it would belong to
 * SwitchPair.
 */
type DrawSwitch = (value: boolean, setValue: (value: boolean) => void) => ReactNode;

/** One that is off and one that is on, so that both looks are seen at once. */
function SwitchPair({ draw }: { draw: DrawSwitch }) {
  // The starting values only; after that each switch goes its own way through its own setter.
  const [first, setFirst] = useState(false);
  const [second, setSecond] = useState(true);
  return (
    <View style={styles.pair}>
      {draw(first, setFirst)}
      {draw(second, setSecond)}
    </View>
  );
}

/**
 * Held under a capitalised name so that JSX takes it for a component. It is undefined where
 * materialControls is missing, and since it is a const, the check before its use still counts
 * inside the draw callback.
 */
const MaterialSwitch = materialControls?.Switch;

export function SwitchSection() {
  const { primary, borderLight, textTertiary } = useThemeColors();
  const label = { accessibilityLabel: 'Try it' };
  // The colours depend on the value only where draw looks at it: in the tinted pair the thumb is
  // textTertiary when off and primary when on. React Native picks the track colour itself from the
  // false and true entries of trackColor.
  return (
    <Compare
      title="Switches"
      usage="ThemedSwitch is the common one, in settings and sheets. A few screens colour React Native’s plain switch themselves."
    >
      <Variant name="ThemedSwitch" kind="ours" note="The plain switch, green when on, with a white thumb">
        <SwitchPair
          draw={(value, onValueChange) => <ThemedSwitch {...label} {...{ value, onValueChange }} />}
        />
      </Variant>
      <Variant name="Brand-coloured Switch" kind="ours" note="EditActivityModal, swim recorder: accent track">
        <SwitchPair
          draw={(value, onValueChange) => (
            <PlatformSwitch
              {...label}
              {...{ value, onValueChange }}
              trackColor={{ false: borderLight, true: primary }}
              thumbColor="#ffffff"
            />
          )}
        />
      </Variant>
      <Variant name="Tinted Switch" kind="ours" note="Macros screen: faded track, accent thumb">
        <SwitchPair
          draw={(value, onValueChange) => (
            <PlatformSwitch
              {...label}
              {...{ value, onValueChange }}
              trackColor={{ false: borderLight, true: colorWithOpacity(primary, 0.45) }}
              thumbColor={value ? primary : textTertiary}
              ios_backgroundColor={borderLight}
            />
          )}
        />
      </Variant>
      <Variant
        name="React Native Switch, no colours"
        kind="native"
        note="The platform's own switch with its default colours"
      >
        <SwitchPair draw={(value, onValueChange) => <Switch {...label} {...{ value, onValueChange }} />} />
      </Variant>
      <Variant name="Compose Switch" kind="native" note="Material 3, from the phone’s own toolkit">
        {MaterialSwitch ? (
          <SwitchPair draw={(value, onChange) => <MaterialSwitch {...{ value, onChange }} />} />
        ) : (
          <OnPhones />
        )}
      </Variant>
    </Compare>
  );
}

/**
 * Lays the pair side by side, the one that starts off on the left.
 */
const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: 14 } });
