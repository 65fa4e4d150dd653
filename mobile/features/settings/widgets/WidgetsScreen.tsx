import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { spacing } from '#/components/type/tokens';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { goalsWidget } from '#/widgets/goals/goalsWidget';
import type { HomeWidget } from '#/widgets/HomeWidget';
import { homeWidgets } from '#/widgets/homeWidgets';
import { SettingsPage } from '../SettingsPage';
import { WidgetGoalOrder } from './WidgetGoalOrder';
import { WidgetPreviews } from './WidgetPreviews';

/** What the app puts on the home screen, with the person's own figures. */
export function WidgetsScreen() {
  const { t } = useLocalization();
  const [chosen, choose] = useState<HomeWidget | undefined>(homeWidgets[0]);
  return (
    <SettingsPage title={t('Widgets')}>
      <Text variant="bodySmall" color="textSecondary">
        {t('Hold a free place on your home screen, choose Widgets, then Corvanta.')}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
        role="radiogroup"
      >
        {homeWidgets.map((widget) => (
          <Chip
            key={widget.key}
            label={t(widget.title)}
            active={widget === chosen}
            accessibilityRole="radio"
            accessibilityState={{ checked: widget === chosen }}
            onPress={() => choose(widget)}
          />
        ))}
      </ScrollView>
      {chosen && <WidgetPreviews widget={chosen} />}
      {chosen?.key === goalsWidget.key && (
        <View style={styles.order}>
          <WidgetGoalOrder />
        </View>
      )}
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -spacing.lg },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  order: { paddingTop: spacing.lg },
});
