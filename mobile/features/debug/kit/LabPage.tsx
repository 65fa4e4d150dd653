/*
 * Frames a page with a fixed header and a scrolling column on the theme's background.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn } from '#/components/type/tokens';

interface LabPageProps {
  title: string;
  children: ReactNode;
}

/** A page of the hidden menu: its title, and below it what scrolls. */
export function LabPage({ title, children }: LabPageProps) {
  const { background } = useThemeColors();
  // The inset is added to the space below the content, so the last row can be scrolled clear of
  // the system's bar: an inset of 34 gives 66.
  const { bottom } = useSafeAreaInsets();
  // With "handled", a button in the page reacts to the first tap while the keyboard is open.
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={title} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 32 }]}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...pageColumn, paddingTop: 20 },
});
