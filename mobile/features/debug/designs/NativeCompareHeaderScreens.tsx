/*
 * Puts the same page under two headers, the native stack's and the app's own ScreenHeader, as two
 * screens to switch between. TITLE and Page are shared, so a change to either reaches both and the
 * header stays the only difference.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const TITLE = 'Opening hours';

/** A page below the header that the phone's system draws. */
export function NativeCompareHeaderNative() {
  const navigation = useRootStackNavigation();
  // A layout effect runs before the screen is painted, so the page isn't first seen without its
  // header.
  useLayoutEffect(() => navigation.setOptions({ headerShown: true, title: TITLE }), [navigation]);
  return <Page />;
}

/** The same page below ours. */
export function NativeCompareHeaderOurs() {
  const { background } = useThemeColors();
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={TITLE} />
      <Page />
    </View>
  );
}

/**
 * Paints its own background, since the native screen puts no view around it.
 */
function Page() {
  const { background } = useThemeColors();
  return (
    <View style={[styles.fill, styles.page, { backgroundColor: background }]}>
      <Text variant="bodyLarge">Mon to Fri, 5 am to 11 pm</Text>
      <Text color="textSecondary">Go back and push the other one: the same page, another header.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: spacing.sm, padding: spacing.lg },
});
