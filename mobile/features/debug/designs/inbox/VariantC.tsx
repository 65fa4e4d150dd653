/*
 * Draws an inbox button from up to two overlapping faces and a dot, or a plain chat icon when
 * nobody has written. It shows no number: the count in the state isn't read.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Face } from './Face';
import type { HeaderState } from './HeaderState';

/** The last two who have written, and a dot. */
export function VariantC({ state, ink, ring }: { state: HeaderState; ink: string; ring: string }) {
  const { primaryButton } = useThemeColors();
  // The order of the list decides: the first face is the large one in front, and those after the
  // second are left out.
  const [first, second] = state.faces;
  if (!first) return <Icon name="chatbubbles-outline" size={23} color={ink} />;
  // With two faces the first spans 0 to 28 and the second 12 to 34, so they overlap by 16. Later
  // siblings are painted on top, hence the second is drawn first, and the ring parts the two. A
  // single face needs neither the extra width nor a ring.
  return (
    <View style={[styles.stack, { width: second ? 34 : 28 }]}>
      {second && (
        <View style={styles.second}>
          <Face face={second} size={22} ring={2} ringColor={ring} />
        </View>
      )}
      <View style={styles.first}>
        <Face face={first} size={28} ring={second ? 2 : 0} ringColor={ring} />
      </View>
      <View style={[styles.dot, { backgroundColor: primaryButton, borderColor: ring }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { height: 28, justifyContent: 'center' },
  first: { position: 'absolute', left: 0 },
  second: { position: 'absolute', right: 0, opacity: 0.9 },
  dot: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
  },
});
