import { toDiscoverPicks } from '@corvanta/shared/src/training/discover/discoverPicks';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { useDuoPaneSplit } from '#/components/two-pane/DuoScene';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useGetDiscoverFeed } from '#/lib/api/hooks/useGetDiscoverFeed.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SECTION_CONTROL_RISE } from '#/shell/chrome/FloatingChrome';
import { useUnderHeaderTopPad } from '#/shell/chrome/workspaceChrome';
import { PicksGrid } from './picks/PicksGrid';

const PICK_COUNT = 7;

/** What was picked for the person, beside what the first column shows. */
export function DiscoverPicksColumn() {
  const { t } = useLocalization();
  const sections = useGetDiscoverFeed().data?.data.sections ?? [];
  const picks = toDiscoverPicks(sections, PICK_COUNT);
  const paddingTop = useDiscoverColumnTop();
  const paddingBottom = useTabBarPadding(24);
  const [width, onLayout] = useShownWidth();
  const progress = useSharedValue(1);
  if (picks.length === 0) return null;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        paddingTop,
        paddingBottom,
        paddingLeft: spacing.md,
        paddingRight: spacing.lg,
        gap: spacing.md,
      }}
    >
      <SectionTitle title={t('Picked for you')} style={styles.heading} />
      <View onLayout={onLayout}>{width > 0 && <PicksGrid {...{ picks, width, progress }} reduced />}</View>
    </ScrollView>
  );
}

/** Its first line stands beside that of the other column. */
function useDiscoverColumnTop() {
  const underHeader = useUnderHeaderTopPad(6);
  const { top } = useSafeAreaInsets();
  const isBeside = useDuoPaneSplit() !== null && top === 0;
  return isBeside ? underHeader - SECTION_CONTROL_RISE : underHeader + 4;
}

const styles = StyleSheet.create({ heading: { marginTop: 0 } });
