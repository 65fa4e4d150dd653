import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getDemoGroups } from './demoScreens';

/** All pages of the gallery, by group. */
export function DemoGalleryScreen() {
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title="Gallery" />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing['2xl'] }]}>
        {getDemoGroups().map(({ group, demos }) => (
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...pageColumn, paddingTop: spacing.sm },
});
