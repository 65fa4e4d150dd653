import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { keyboardTools } from '#/components/amount-keyboard/keyboardTools';
import { lapTaker } from '#/features/training/lap-counter/lapRun';
import { pushupTaker } from '#/features/training/pushup-counter/pushupTaker';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useShake } from '#/platform/motion/motion';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { QuickToolTiles } from './QuickToolTiles';
import { useShakeQuickToolsEnabled } from './shakeQuickTools';
import { useAreShakesTaken } from './shakeTakers';

/** Brings the tools up when the phone is shaken, and offers the counters to the workout's keyboard. */
export function QuickToolsHost() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [isShakeOn] = useShakeQuickToolsEnabled();
  const isTaken = useAreShakesTaken();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const open = useCallback(() => {
    haptics.medium();
    setIsOpen(true);
  }, []);
  useEffect(
    () =>
      keyboardTools.fill({
        lapCounter: {
          label: t('Laps'),
          icon: 'stopwatch-outline',
          open: ({ onLapsRecorded }) => {
            lapTaker.set(onLapsRecorded ?? null);
            navigation.navigate('LapCounter');
          },
        },
        pushupCounter: {
          label: t('Count'),
          icon: 'body-outline',
          open: ({ onValueChange, onValueCommit }) => {
            pushupTaker.set((reps) => {
              onValueChange?.(reps);
              onValueCommit?.(reps);
            });
            navigation.navigate('PushupCounter');
          },
        },
      }),
    [navigation, t],
  );
  return (
    <>
      {isShakeOn && !isTaken && <ShakeSensor onShake={open} />}
      <BottomSheet visible={isOpen} onClose={close} title={t('Quick tools')}>
        <View style={styles.tools}>
          <QuickToolTiles />
        </View>
      </BottomSheet>
    </>
  );
}

/** The sensor runs only while this is drawn. */
function ShakeSensor({ onShake }: { onShake: () => void }) {
  useShake(onShake);
  return null;
}

const styles = StyleSheet.create({ tools: { paddingHorizontal: spacing.lg } });
