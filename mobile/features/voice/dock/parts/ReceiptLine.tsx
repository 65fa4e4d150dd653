import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EmojiBurst, type EmojiBurstHandle } from '#/components/bursts/EmojiBurst';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { takeMealCelebration } from '../../tools/mealCelebration';
import type { DockReceipt } from '../dockState';
import { receiptIconForKind } from '../receiptIcons';

const NARROW = 360;
const BURST_SIZE = 220;

/** What was just done. Its numbers come last, and have to be seen on small phones, too. */
export function ReceiptLine({ receipt }: { receipt: DockReceipt }) {
  const { t } = useLocalization();
  const isNarrow = useWindowDimensions().width < NARROW;
  const burst = useRef<EmojiBurstHandle>(null);
  useEffect(() => {
    if (takeMealCelebration()) burst.current?.burst({ count: 9 });
  }, [receipt]);
  return (
    <View style={styles.receipt}>
      <EmojiBurst
        ref={burst}
        emojis={['🥗', '🍎', '🥑', '✨']}
        maxParticles={12}
        emojiSize={20}
        origin={{ x: BURST_SIZE / 2, y: BURST_SIZE - 40 }}
        gravity={620}
        initialVelocityY={[240, 380]}
        initialVelocityX={[-130, 130]}
        lifetime={1.3}
        fadeOutAfter={0.8}
        style={styles.burst}
      />
      {!isNarrow && <Icon {...receiptIconForKind(receipt.kind)} size={20} />}
      <Text variant={isNarrow ? 'caption' : 'label'} numberOfLines={3} style={styles.text}>
        {t(receipt.text)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  receipt: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flexShrink: 1 },
  burst: {
    top: 'auto',
    right: 'auto',
    bottom: -20,
    left: '50%',
    width: BURST_SIZE,
    height: BURST_SIZE,
    marginLeft: -BURST_SIZE / 2,
  },
});
