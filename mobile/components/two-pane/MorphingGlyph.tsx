import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon, type IconName } from '../type/Icon';

type LayerStyle = ComponentProps<typeof Animated.View>['style'];

interface MorphingGlyphProps {
  name: IconName;
  size?: number | undefined;
  dockedColor: string;
  /** Animated against each other as the screen scrolls from its hero picture to its docked bar. */
  heroStyle: LayerStyle;
  dockedStyle: LayerStyle;
}

/** A control's glyph over a hero picture, which turns into the docked bar's. */
export const MorphingGlyph = ({
  name,
  size = 22,
  dockedColor,
  heroStyle,
  dockedStyle,
}: MorphingGlyphProps) => (
  <View style={styles.box}>
    <Animated.View style={[styles.layer, styles.hero, heroStyle]}>
      <Icon name={name} size={size} color="#fff" />
    </Animated.View>
    <Animated.View style={[styles.layer, dockedStyle]}>
      <Icon name={name} size={size} color={dockedColor} />
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  box: { width: 44, height: 44, pointerEvents: 'none' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  hero: { borderRadius: 22, backgroundColor: 'rgba(0,0,0,0.38)' },
});
