import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ComingPart } from '#/components/lazy/ComingPart';
import { Text } from '#/components/type/Text';
import { TITLE_ROW_HEIGHT, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MAIN_DESTINATIONS } from '#/shell/navigation/mainDestinations';

/** The title of a main tab, where its page will have it. */
export function TabTitle() {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const { name } = useRoute();
  const label = MAIN_DESTINATIONS.find(({ key }) => key === name)?.label;
  return (
    label && (
      <Text
        variant="h1"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.title, { marginTop: top }]}
      >
        {t(label)}
      </Text>
    )
  );
}

/** A main tab while its code is fetched. */
export const ComingTab = () => (
  <>
    <TabTitle />
    <ComingPart />
  </>
);

const styles = StyleSheet.create({
  title: { height: TITLE_ROW_HEIGHT, lineHeight: TITLE_ROW_HEIGHT, paddingHorizontal: spacing.lg },
});
