import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { KeptPlace } from '#/components/lazy/KeptPlace';
import { spacing } from '#/components/type/tokens';

/** From one edge of a face's ring to the other. */
export const STORY_FACE = 73;
/** Of a face with its name. */
export const STORY_HEIGHT = 95;

/** Stands above the feed until its stories are known. */
export const ComingStories = () => (
  <KeptPlace
    isComing
    part="stories"
    skeleton={
      <View style={styles.row}>
        {[0, 1, 2, 3, 4].map((place) => (
          <View key={place} style={styles.face}>
            <Bone width={STORY_FACE} height={STORY_FACE} borderRadius={STORY_FACE / 2} delay={place * 80} />
            <Bone width={40} height={10} delay={place * 80} />
          </View>
        ))}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  row: { height: STORY_HEIGHT, flexDirection: 'row', gap: spacing.sm, overflow: 'hidden' },
  face: { width: STORY_FACE + spacing.xs, alignItems: 'center', gap: 9 },
});
