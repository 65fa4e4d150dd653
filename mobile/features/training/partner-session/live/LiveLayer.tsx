import { StyleSheet, View } from 'react-native';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { useIsWorkoutInView } from '#/features/training/workout-views/useIsWorkoutInView';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { peekValues } from '../peekValues';
import { PartnerReactionLayer } from './PartnerReactionLayer';
import { SessionBanners } from './SessionBanners';
import { TiltRevealDriver } from './TiltRevealDriver';

/** What a live session brings over the open workout. */
export function LiveLayer() {
  const isInView = useIsWorkoutInView();
  const isStill = useReducedMotion();
  return (
    <View pointerEvents="box-none" style={styles.raised}>
      {isInView && !isStill && <TiltRevealDriver {...peekValues} />}
      <View pointerEvents="none" style={styles.layer}>
        <EmojiExplosionProvider>{isInView && <PartnerReactionLayer />}</EmojiExplosionProvider>
      </View>
      <SessionBanners isInView={isInView} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  /** Above the header, too. */
  raised: { ...StyleSheet.absoluteFill, zIndex: 2 },
});
