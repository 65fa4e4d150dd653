/*
 * Sets five faces on a ring around a barbell, and ticks those who have trained. Each face is
 * placed absolutely by its angle, which leaves the barbell as the only child in the flow, so the
 * container centres it. The order of the array, not the angle, gives the index for the staggered
 * fade.
 */
import { StyleSheet, View } from 'react-native';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { Avatar } from '#/components/kit/Avatar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { PEOPLE } from '../../kit/people';

/** Around the middle, in degrees. Those with a mark have trained today. */
const MEMBERS = [
  { ...PEOPLE.grace, angle: -90, isDone: true },
  { ...PEOPLE.kenji, angle: -18, isDone: true },
  { ...PEOPLE.aisha, angle: 54, isDone: false },
  { ...PEOPLE.tom, angle: 126, isDone: true },
  { ...PEOPLE.sofia, angle: 198, isDone: false },
];
/**
 * From the middle of the ring to the middle of a face. At -90 degrees, left is 84 × (1 + 0) = 84
 * and top is 84 × (1 - 1) = 0, the highest place.
 */
const RADIUS = 84;
const FACE = 64;
/**
 * Offsets run from 0 to 168 and a face reaches 64 further, so 232 holds the ring.
 */
const SIZE = 2 * RADIUS + FACE;

/** A squad in a circle, with who has trained today. */
export function SquadHero() {
  const { success, background } = useThemeColors();
  return (
    <View aria-hidden style={styles.circle}>
      {MEMBERS.map(({ name, uri, angle, isDone }, index) => (
        <View
          key={name}
          style={[
            styles.member,
            {
              left: RADIUS * (1 + Math.cos((angle * Math.PI) / 180)),
              top: RADIUS * (1 + Math.sin((angle * Math.PI) / 180)),
            },
          ]}
        >
          <StaggeredFadeIn index={index} perItemDelay={70}>
            <Avatar isNamed name={name} uri={uri} size={FACE} />
            {isDone && (
              <View style={[styles.mark, { backgroundColor: background }]}>
                <Icon name="checkmark-circle" size={24} color={success} />
              </View>
            )}
          </StaggeredFadeIn>
        </View>
      ))}
      <Icon name="barbell" size={40} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center', marginTop: 32 },
  member: { position: 'absolute' },
  mark: { position: 'absolute', right: -4, bottom: -4, borderRadius: 12 },
});
