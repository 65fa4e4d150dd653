import { useCallback, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { MenuSection } from '#/components/rows/MenuSection';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { PressableScale } from '#/components/press/PressableScale';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DebugButton } from '#/features/debug/kit/DebugButton';
import { LabPage } from '#/features/debug/kit/LabPage';
import { SectionTitle } from '#/features/debug/kit/SectionTitle';
import { StatRow } from '#/features/debug/kit/StatRow';
import { haptics } from '#/lib/haptics/haptics';
import { Case } from './Case';
import { COPIES, MarkdownProbe, MountProbe, TEXT_KINDS, TOUCH_KINDS, TOUCHABLES } from './probes';
import { median, ROUNDS_MEASURED, useBenchmark } from './useBenchmark';

const NOT_YET = 'not measured yet';

/** How long texts take to draw and buttons to mount, on this device. */
export function InteractionLabScreen() {
  const [rendered, setRendered] = useState<string>();
  const [mounted, setMounted] = useState<string>();
  const texts = useBenchmark(TEXT_KINDS, (samples) => {
    log('markdown', COPIES, samples);
    setRendered(TEXT_KINDS.map((kind) => `${kind} ${Math.round(median(samples[kind]))}ms`).join(' · '));
  });
  const touchables = useBenchmark(TOUCH_KINDS, (samples) => {
    log('mount', TOUCHABLES, samples);
    setMounted(TOUCH_KINDS.map((kind) => `${kind} ${median(samples[kind]).toFixed(1)}ms`).join(' · '));
  });
  const isBusy = texts.isRunning || touchables.isRunning;
  const { run: text } = texts;
  const { run: touchable } = touchables;
  return (
    <LabPage title="Interaction timing">
      <MenuSection margin="mx-0" dividerInset={spacing.lg}>
        <StatRow label={`${COPIES} documents`} hint={rendered ?? NOT_YET} />
        <StatRow label={`${TOUCHABLES} buttons`} hint={mounted ?? NOT_YET} />
      </MenuSection>
      <View style={styles.buttons}>
        {/* Nothing else may draw while one is measured, so no spinner turns. */}
        <DebugButton
          label="Draw texts"
          icon="document-text-outline"
          disabled={isBusy}
          onPress={() => texts.start()}
        />
        <DebugButton
          label="Mount buttons"
          icon="apps-outline"
          disabled={isBusy}
          onPress={() => touchables.start()}
        />
      </View>
      {text && (
        <MarkdownProbe
          key={`${text.kind} ${text.round}`}
          kind={text.kind}
          onDone={(elapsed) => texts.report(text, elapsed)}
        />
      )}
      {touchable && (
        <MountProbe
          key={`${touchable.kind} ${touchable.round}`}
          kind={touchable.kind}
          onDone={(elapsed) => touchables.report(touchable, elapsed)}
        />
      )}
      <SectionTitle title="To press" />
      <PressCases />
    </LabPage>
  );
}

const log = (name: string, count: number, samples: object) =>
  console.log(`[InteractionLab] ${name}`, JSON.stringify({ count, rounds: ROUNDS_MEASURED, samples }));

function useCounter() {
  const [count, setCount] = useState(0);
  return [count, useCallback(() => setCount((now) => now + 1), [])] as const;
}

/** Moments of the app that are felt, in the order in which a workout has them. */
const MOMENTS = {
  setLogged: haptics.success,
  personalRecord: haptics.heavy,
  restOver: haptics.warning,
  workoutComplete: haptics.success,
  detent: haptics.selection,
} as const;
const MOMENT_NAMES = Object.keys(MOMENTS) as (keyof typeof MOMENTS)[];

function PressCases() {
  const { surface } = useThemeColors();
  const [taps, tap] = useCounter();
  const [felt, feel] = useCounter();
  const [isOpen, setOpen] = useState(false);
  const button = [styles.button, { backgroundColor: surface }];
  const moment = MOMENT_NAMES[felt % MOMENT_NAMES.length] ?? 'detent';
  const counted = `${taps} taps`;
  return (
    <>
      <MenuSection margin="mx-0" dividerInset={spacing.lg}>
        <Case title="TouchableOpacity" readout={counted}>
          <TouchableOpacity accessibilityRole="button" onPress={tap} style={button}>
            <Text>Tap</Text>
          </TouchableOpacity>
        </Case>
        <Case title="PressableOpacity" readout={counted}>
          <PressableOpacity onPress={tap} style={button}>
            <Text>Tap</Text>
          </PressableOpacity>
        </Case>
        <Case title="PressableScale" readout={counted}>
          <PressableScale onPress={tap} style={button}>
            <Text>Tap</Text>
          </PressableScale>
        </Case>
        <Case title="BottomSheet" readout={isOpen ? 'open' : 'closed'}>
          <PressableScale onPress={() => setOpen(true)} style={button}>
            <Text>Open</Text>
          </PressableScale>
        </Case>
        <Case title="Haptics" readout={`next: ${moment}`}>
          <PressableScale
            onPress={() => {
              MOMENTS[moment]();
              feel();
            }}
            style={button}
          >
            <Text>Feel it</Text>
          </PressableScale>
        </Case>
      </MenuSection>
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} title="A sheet">
        <Text style={styles.sheet}>Drag it down, or press beside it.</Text>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: spacing.md },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  sheet: { padding: spacing.lg },
});
