import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Icon } from '#/components/type/Icon';
import { textOption, type WidgetProps } from './WidgetProps';

const WAVES = 12;
const RADIUS = { far: 48, near: 41.5 };

/** A round seal with a waved edge, in a box of 100 by 100. */
const SEAL = (() => {
  const at = (angle: number, reach: number) =>
    `${(50 + Math.cos(angle) * reach).toFixed(1)} ${(50 + Math.sin(angle) * reach).toFixed(1)}`;
  const step = Math.PI / WAVES;
  const waves = Array.from({ length: WAVES }, (_, index) => {
    const angle = index * 2 * step;
    return `Q${at(angle + step / 2, RADIUS.far + 2)} ${at(angle + step, RADIUS.near + 3)}Q${at(angle + 1.5 * step, RADIUS.near - 2)} ${at(angle + 2 * step, RADIUS.near + 3)}`;
  });
  return `M${at(0, RADIUS.near + 3)}${waves.join('')}Z`;
})();

/** A seal with a tick: it was really done. */
export function VerifiedBadgeWidget({ config }: WidgetProps) {
  const [side, setSide] = useState(0);
  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => setSide(Math.min(layout.width, layout.height))}
    >
      {side > 0 && (
        <View style={[styles.seal, { width: side, height: side }]}>
          <View style={styles.behind}>
            <Svg width={side} height={side} viewBox="0 0 100 100">
              <Path d={SEAL} fill={textOption(config['color'], '#0A84FF')} />
            </Svg>
          </View>
          <Icon name="checkmark-sharp" size={side * 0.46} color="#FFFFFF" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  behind: { position: 'absolute', left: 0, top: 0 },
  seal: { alignItems: 'center', justifyContent: 'center' },
});
