import { StyleSheet, View } from 'react-native';
import { useIsJustNew } from '#/hooks/useIsJustNew';

/**
 * Covers content that has just appeared under a finger, so that the second tap of a double tap doesn't press it. Put
 * it last.
 */
export function SecondTapShield({ isNew }: { isNew: boolean }) {
  const isUp = useIsJustNew(isNew ? 'new' : null);
  return isUp && <View style={styles.shield} />;
}

const styles = StyleSheet.create({
  // A double click would mark the texts around it. Android passes touches through a view without a colour.
  shield: { ...StyleSheet.absoluteFill, userSelect: 'none', backgroundColor: '#00000001' },
});
