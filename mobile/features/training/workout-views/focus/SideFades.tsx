import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

const FADE = 36;
const LEFT_TO_RIGHT = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

/** Lets the floor of a square picture run out into the ground on its sides, where it would end as if cut off. */
export function SideFades({ size, ground }: { size: number; ground: string }) {
  return (
    <>
      <LinearGradient
        {...LEFT_TO_RIGHT}
        colors={[ground, `${ground}00`]}
        style={[styles.fade, { marginLeft: -size / 2 - 1 }]}
      />
      <LinearGradient
        {...LEFT_TO_RIGHT}
        colors={[`${ground}00`, ground]}
        style={[styles.fade, { marginLeft: size / 2 - FADE + 1 }]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: 0, bottom: 0, left: '50%', width: FADE, pointerEvents: 'none' },
});
