/*
 * Floats a countdown over the screen while the session has a rest running. The seconds come from
 * the session, which counts them down, so no timer runs here, and the caller decides how far above
 * the bottom the capsule sits.
 */
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useVoicePart } from '../useVoiceDemo';

/** How long the rest between two sets still is. */
export function RestCapsule({ bottom }: { bottom: number }) {
  const restSecondsRemaining = useVoicePart(({ state }) => state.restSecondsRemaining);
  // Only null means that there is no rest. Zero is still a time to show, so a plain falsy check
  // would hide the capsule one step early.
  if (restSecondsRemaining === null) return null;
  return (
    <View style={[styles.place, { bottom }]}>
      <View style={styles.capsule}>
        <Icon name="timer-outline" size={16} color={INK} />
        <Text variant="label" color={INK} style={styles.clock}>
          Rest {clockText(restSecondsRemaining)}
        </Text>
      </View>
    </View>
  );
}

const INK = '#ffffff';

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: 20,
    backgroundColor: '#26364f',
  },
  clock: { fontVariant: ['tabular-nums'] },
});
