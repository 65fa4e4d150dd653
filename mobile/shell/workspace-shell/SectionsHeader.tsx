import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { useHasSegmentRoom } from '#/components/inputs/useHasSegmentRoom';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { TITLE_ROW_HEIGHT, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { InboxDoor } from '../chrome/inboxDoor';
import { useBarHeight } from '../chrome/useBarHeight';
import { WorkspaceGlassReveal } from '../chrome/WorkspaceGlassReveal';
import { DuoRailActions } from '../rail/DuoRailActions';
import { useTabRail } from '../rail/useTabRail';

export interface Section {
  value: string;
  label: Phrase;
}

interface SectionsHeaderProps {
  title: Phrase;
  sections: readonly Section[];
  tab: string;
  onSelect: (tab: string) => void;
  onBack: (() => void) | undefined;
  action: ReactNode;
  scrollY: SharedValue<number>;
  onHeight: (height: number) => void;
}

/** A title, the way back where there is one, and the switch between the sections. */
export function SectionsHeader({
  title,
  sections,
  tab,
  onSelect,
  onBack,
  action,
  scrollY,
  onHeight,
}: SectionsHeaderProps) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const { inRail } = useTabRail();
  const { text } = useThemeColors();
  const bar = useBarHeight(onHeight);
  const items = sections.map(({ value, label }) => ({ value, label: t(label) }));
  const hasRoom = useHasSegmentRoom(items.map(({ label }) => label));
  return (
    <View {...bar} style={styles.header}>
      <WorkspaceGlassReveal scrollY={scrollY} />
      {onBack ? (
        <ScreenHeader title={t(title)} onBack={onBack} right={action} />
      ) : (
        <View style={[styles.row, { marginTop: top }]}>
          <Text variant="h1" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
            {t(title)}
          </Text>
          {!inRail && action}
          {!inRail && <InboxDoor color={text} />}
        </View>
      )}
      {sections.length > 1 && (
        <View style={styles.switcher}>
          <SegmentedControl items={items} value={tab} onChange={onSelect} scrollable={!hasRoom} />
        </View>
      )}
      {inRail && (
        <DuoRailActions>
          {action}
          {!onBack && <InboxDoor color={text} />}
        </DuoRailActions>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10, pointerEvents: 'box-none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: TITLE_ROW_HEIGHT,
    paddingLeft: spacing.lg,
    paddingRight: spacing.xs,
  },
  title: { flex: 1 },
  switcher: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
});
