/*
 * Lays out three cards side by side, each opening a screen of the root stack: one to get help with
 * choosing, one to import a plan and one to write a new one. It takes no props and keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { DestinationCard } from '#/components/kit/DestinationCard';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** For whoever doesn't want to look through all programs, or has a plan already. */
export function PlanDoors() {
  const { t } = useLocalization();
  // Every card passes just a route name and no params, so the opened screen learns nothing from
  // here about where it was called.
  const navigation = useRootStackNavigation();
  return (
    <View style={styles.doors}>
      <View style={styles.door}>
        <DestinationCard
          icon="compass-outline"
          color="primaryText"
          title={t('Help me choose')}
          onPress={() => navigation.navigate('FindProgram')}
        />
      </View>
      <View style={styles.door}>
        <DestinationCard
          icon="document-text-outline"
          color="primaryText"
          title={t('Import a plan')}
          onPress={() => navigation.navigate('ImportProgram')}
        />
      </View>
      <View style={styles.door}>
        <DestinationCard
          icon="create-outline"
          color="primaryText"
          title={t('Write your own')}
          onPress={() => navigation.navigate('CreateProgram')}
        />
      </View>
    </View>
  );
}

/**
 * `flex: 1` on each wrapper splits the row evenly, whatever the length of the titles: a card gets
 * (width - 2 × gap) / 3.
 */
const styles = StyleSheet.create({
  doors: { flexDirection: 'row', gap: spacing.md },
  door: { flex: 1 },
});
