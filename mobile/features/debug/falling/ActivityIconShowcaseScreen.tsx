/*
 * Drops twenty activity icons into a box where they can be thrown about, and switches their look
 * between tiles and neon. useFalling owns the motion and hands back a shared value, which each
 * icon reads at its own index. The ground view ties the two together: it reports its size through
 * onLayout and receives the gesture.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { FallingIcon, ICON_SIZE } from './FallingIcon';
import { useFalling } from './useFalling';

/**
 * A name's position is its index in the simulation, and the name is also the React key, so no name
 * may appear twice.
 */
const ACTIVITIES = [
  'run',
  'ride',
  'swimming',
  'yoga',
  'basketball',
  'dance',
  'hike',
  'soccer',
  'tennis',
  'climbing',
  'rowing',
  'boxing',
  'downhill_skiing',
  'golf',
  'surfing',
  'kayaking',
  'volleyball',
  'martial_arts',
  'pilates',
  'skateboarding',
];

/** Icons of activities, falling and tumbling. */
export function ActivityIconShowcaseScreen() {
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [variant, setVariant] = useState<'appTile' | 'neon'>('appTile');
  // The count must match the icons rendered below, and the size must be the one they are drawn at.
  // Only tiles are treated as squares; choosing neon changes that flag along with the look.
  const { sim, gesture, onLayout, shake } = useFalling({
    count: ACTIVITIES.length,
    size: ICON_SIZE,
    isSquare: variant === 'appTile',
  });
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title="Activity icons"
        right={<ScreenHeaderButton icon="flash-outline" accessibilityLabel="Shake" onPress={shake} />}
      />
      <GestureDetector gesture={gesture}>
        <View
          accessible
          accessibilityLabel={`${ACTIVITIES.length} falling icons`}
          onLayout={onLayout}
          style={styles.ground}
        >
          {ACTIVITIES.map((name, index) => (
            <FallingIcon key={name} index={index} sim={sim} name={name} variant={variant} />
          ))}
        </View>
      </GestureDetector>
      <View style={[styles.controls, { paddingBottom: bottom + spacing.lg }]}>
        <SegmentedControl
          value={variant}
          onChange={(chosen) => setVariant(chosen === 'neon' ? 'neon' : 'appTile')}
          items={[
            { value: 'appTile', label: 'Tiles' },
            { value: 'neon', label: 'Neon' },
          ]}
        />
      </View>
    </View>
  );
}

/**
 * The ground takes the height left over by the header and controls, and clips icons that pass its
 * edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  ground: { flex: 1, overflow: 'hidden' },
  controls: { padding: spacing.lg },
});
