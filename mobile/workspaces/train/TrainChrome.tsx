import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { useHasSegmentRoom } from '#/components/inputs/useHasSegmentRoom';
import { useDuoPaneSplit } from '#/components/two-pane/DuoScene';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FloatingChrome } from '#/shell/chrome/FloatingChrome';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { setTrainSection, TRAIN_SECTIONS, useTrainSection } from '#/shell/navigation/trainSection';

/** The Train tab's floating header with the switch between its sections. */
export function TrainChrome({ children }: { children: ReactNode }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const section = useTrainSection();
  const navigation = useRootStackNavigation();
  const split = useDuoPaneSplit();
  const scrollY = useSharedValue(0);
  const items = TRAIN_SECTIONS.map(({ value, label }) => ({ value, label: t(label) }));
  const hasRoom = useHasSegmentRoom(items.map(({ label }) => label));
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <FloatingChrome
        title={t('Train')}
        topInset={top}
        scrollY={scrollY}
        rightElement={
          <IconHitboxButton
            accessibilityLabel={t('Open tools')}
            onPress={() => navigation.navigate('Tools')}
            style={styles.tools}
          >
            <Icon name="stopwatch-outline" size={24} />
          </IconHitboxButton>
        }
        secondary={
          <View style={[styles.switcher, split && { width: split.first }]}>
            <SegmentedControl
              scrollable={!hasRoom}
              items={items}
              value={section}
              onChange={(value) => {
                const chosen = TRAIN_SECTIONS.find((one) => one.value === value);
                if (chosen) setTrainSection(chosen.value);
              }}
            />
          </View>
        }
      >
        {children}
      </FloatingChrome>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tools: { width: 44, height: 44 },
  switcher: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
});
