import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { useSidewaysPan } from '#/hooks/useSidewaysPan';

interface SwipedActProps {
  onNext: () => void;
  onBack: () => void;
  children: ReactNode;
}

/** So far, or so fast, a finger has turned the page. */
const FAR = 60;
const FAST = 500;

/** An act that a swipe leads on from, or back. */
export function SwipedAct({ onNext, onBack, children }: SwipedActProps) {
  const swipe = useSidewaysPan({
    activeOffsetX: [-20, 20],
    failOffsetY: [-20, 20],
    onDeactivate: ({ translationX, velocityX }) => {
      'worklet';
      const isMeant = Math.abs(translationX) > FAR || Math.abs(velocityX) > FAST;
      if (isMeant) scheduleOnRN(translationX < 0 ? onNext : onBack);
    },
  });
  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.act}>{children}</View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ act: { flex: 1 } });
