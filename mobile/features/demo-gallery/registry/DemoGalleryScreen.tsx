/*
 * Lists the gallery's pages under group headings, with a control on top that narrows them to one
 * kind. The chosen kind is the only state, and getDemoGroups filters and groups anew on each
 * render. A press on a row sends just the page's id to the DemoScreen route, where the page is
 * looked up again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { DemoKind } from '../kit/DemoScreen';
import { getDemoGroups } from './demoScreens';

/**
 * For "All" the value is falsy, and getDemoGroups then leaves out its filter.
 */
const KINDS: { value: DemoKind | ''; label: string }[] = [
  { value: '', label: 'All' },
  { value: 'conversion', label: 'First days' },
  { value: 'value', label: 'The app' },
  { value: 'voice', label: 'Voice' },
];

/** The pages of the gallery by group: all of them, or one kind. */
export function DemoGalleryScreen() {
  const { background } = useThemeColors();
  // Added to the list's bottom padding, so the last row can scroll clear of the system's own area.
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  // Also the key of the ScrollView: another kind mounts a fresh one, so the list begins at the top
  // and not at the old offset.
  const [kind, setKind] = useState<DemoKind | ''>('');
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title="Gallery" />
      <View style={styles.kinds}>
        <SegmentedControl items={KINDS} value={kind} onChange={(next) => setKind(next as DemoKind | '')} />
      </View>
      <ScrollView
        key={kind}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing['2xl'] }]}
      >
        {getDemoGroups(kind).map(({ group, demos }) => (
          <MenuSection key={group} title={group} margin="mx-0">
            {demos.map(({ id, title, subtitle, icon, accent }) => (
              <ListItem
                key={id}
                title={title}
                subtitle={subtitle}
                icon={icon}
                iconColor={accent}
                showChevron
                onPress={() => navigation.navigate('DemoScreen', { id })}
              />
            ))}
          </MenuSection>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * pageColumn is spread first, so the paddings after it win where both set the same key.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  kinds: { ...pageColumn, paddingVertical: spacing.sm },
  content: { ...pageColumn, paddingTop: spacing.sm },
});
