/*
 * Draws two leaning phones side by side, each with three rows of a weight and a repetition count.
 * usePartnerLoops runs the movement and hands out three shared values: each phone gets a tilt, and
 * reveal goes down to the cells of the partner's phone. Those cells draw through
 * PartnerGhostValue, the others as plain text. The whole picture is hidden from screen readers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { PartnerGhostValue } from '#/features/training/partner-session/PartnerGhostValue';
import { usePageAccent } from '../../page-kit/pageAccent';
import { usePartnerLoops } from './usePartnerLoops';

/**
 * The weight, then the repetitions: each string becomes one cell. Indexes can serve as keys for
 * rows and cells, since these lists never change.
 */
const OWN = [
  ['60 kg', '10'],
  ['60 kg', '9'],
  ['60 kg', ''],
];
const PARTNERS = [
  ['42.5 kg', '10'],
  ['42.5 kg', '10'],
  ['45 kg', '8'],
];

/** Two phones with the same exercise. The partner's sets show on the one that leans. */
export function PartnerHero() {
  const { accent } = usePageAccent();
  // The partner's six cells share the one reveal, so they come and go together.
  const { ownTilt, partnerTilt, reveal } = usePartnerLoops();
  return (
    <View aria-hidden style={styles.phones}>
      <Phone tilt={ownTilt}>
        {OWN.map((values, index) => (
          <MiniSetRow key={index} values={values} />
        ))}
      </Phone>
      <Phone tilt={partnerTilt}>
        {PARTNERS.map((values, index) => (
          <MiniSetRow key={index} values={values} ghost={{ reveal, color: accent }} />
        ))}
      </Phone>
    </View>
  );
}

function Phone({ tilt, children }: { tilt: SharedValue<number>; children: ReactNode }) {
  const { card, border } = useThemeColors();
  // The tilt is read inside the animated style, so the phone sways without a React render for each
  // frame.
  const leaning = useAnimatedStyle(() => ({ transform: [{ rotate: `${tilt.value}deg` }] }));
  return (
    <Animated.View style={[styles.phone, { backgroundColor: card, borderColor: border }, leaning]}>
      <Text variant="labelSmall" align="center">
        Bench press
      </Text>
      {children}
    </Animated.View>
  );
}

interface MiniSetRowProps {
  values: readonly string[];
  /** What a partner has logged, on their colour. */
  ghost?: { reveal: SharedValue<number>; color: string };
}

function MiniSetRow({ values, ghost }: MiniSetRowProps) {
  const { surface } = useThemeColors();
  return (
    <View style={styles.set}>
      {values.map((text, cell) => (
        <View key={cell} style={[styles.cell, { backgroundColor: surface }]}>
          {ghost ? (
            <PartnerGhostValue compact text={text} {...ghost} />
          ) : (
            <Text variant="tabLabel">{text}</Text>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * Rotation takes no part in layout, so the gap of 28 and the top padding of 40 are the room that
 * this style leaves for the leaning corners.
 */
const styles = StyleSheet.create({
  phones: { flexDirection: 'row', gap: 28, paddingTop: 40 },
  phone: {
    width: 124,
    height: 190,
    borderRadius: 20,
    borderWidth: 3,
    paddingTop: 20,
    paddingHorizontal: 8,
    gap: 8,
  },
  set: { flexDirection: 'row', gap: 6 },
  cell: { flex: 1, height: 28, borderRadius: 7, alignItems: 'center', justifyContent: 'center' },
});
