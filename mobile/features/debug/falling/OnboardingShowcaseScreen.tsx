/*
 * Lays the showcase texts out as full-size pages that are swiped sideways, all in one display font
 * that the reader can change. The chosen name is held in state: the chips set it directly, and a
 * press on a page moves it on by one. The name leads to a family, which is handed to the pages
 * only once it is loaded. The size of a page is measured from the area below the chips.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ChipRow } from '#/components/inputs/ChipRow';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { RichText } from '#/components/text-renderers/RichText';
import { loadFontFamilies, useLoadedFontFamilies } from '#/components/theme/decorativeFonts';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SHOWCASE_PAGES, type ShowcasePage } from './showcasePages.table';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Names of the fonts, and their families. */
const FONTS: Readonly<Record<string, string>> = {
  Playfair: 'CV-PlayfairDisplay',
  Caslon: 'CV-LibreCaslonText',
  Unbounded: 'CV-Unbounded',
  Syne: 'CV-Syne',
  Abril: 'CV-AbrilFatface',
};

/** What new people could read first, a page beside the other, in any of our display fonts. */
export function OnboardingShowcaseScreen() {
  const { background, primaryText } = useThemeColors();
  const names = Object.keys(FONTS);
  // State begins with the first key, Playfair. The default only satisfies the type, since an
  // indexed read may be undefined.
  const [name = '', setName] = useState(names[0]);
  // Pages in a sideways scroll view can't take their width from flex, so they have no extent until
  // the first layout has been measured.
  const [{ width, height }, setRoom] = useState({ width: 0, height: 0 });
  const loaded = useLoadedFontFamilies();
  // All families are asked for together on mount, so a change of font starts no request of its
  // own.
  useEffect(() => {
    loadFontFamilies(Object.values(FONTS)).catch(reportUnexpected); // then the pages keep the app's own font
  }, []);
  const family = FONTS[name];
  // The remainder leads from the last name back to the first: Abril at index 4 gives (4 + 1) % 5 =
  // 0, which is Playfair.
  const showNextFont = () => setName(names[(names.indexOf(name) + 1) % names.length]);
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title="Showcase" />
      <ChipRow chips={names} accent={primaryText} selected={name} onSelect={setName} style={styles.chips} />
      <View style={styles.fill} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
        <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
          {SHOWCASE_PAGES.map((page) => (
            <View key={page.kind === 'long' ? page.title : page.headline} style={{ width, height }}>
              <Page
                page={page}
                fontFamily={family && loaded.has(family) ? family : undefined}
                onPress={showNextFont}
              />
            </View>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

interface PageProps {
  page: ShowcasePage;
  /**
   * Undefined as long as the chosen family is not loaded.
   */
  fontFamily: string | undefined;
  onPress: () => void;
}

function Page({ page, fontFamily, onPress }: PageProps) {
  // The check narrows the union, so `title` and `body` can be read only in here, and `headline`
  // and `sub` only below.
  if (page.kind === 'long') {
    return (
      <ScrollView contentContainerStyle={styles.long}>
        <PressableOpacity accessibilityHint="Shows the next font" activeOpacity={0.85} onPress={onPress}>
          <RichText fontFamily={fontFamily} style={styles.title}>
            {page.title}
          </RichText>
          <RichText fontFamily={fontFamily} style={styles.body}>
            {page.body}
          </RichText>
        </PressableOpacity>
      </ScrollView>
    );
  }
  // The short page fills its whole area, so a press beside the words counts too. Only the headline
  // takes the chosen font, and `sub` is left without it.
  return (
    <PressableOpacity
      accessibilityHint="Shows the next font"
      activeOpacity={0.85}
      onPress={onPress}
      style={styles.short}
    >
      <RichText fontFamily={fontFamily} style={styles.headline}>
        {page.headline}
      </RichText>
      <Text color="textSecondary" style={styles.sub}>
        {page.sub}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  chips: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  long: { paddingHorizontal: 28, paddingTop: 8, paddingBottom: 28 },
  title: { fontSize: 30, lineHeight: 38 },
  body: { fontSize: 18, lineHeight: 28, marginTop: 16 },
  short: { flex: 1, justifyContent: 'center', paddingHorizontal: 28 },
  headline: { fontSize: 40, lineHeight: 48 },
  sub: { fontSize: 16, lineHeight: 24, marginTop: 20 },
});
