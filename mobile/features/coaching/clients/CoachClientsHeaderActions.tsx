import { StyleSheet, View } from 'react-native';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { CoachingGuideButton } from '../data/CoachingGuideButton';
import { useCoachingSession } from '../data/useCoachingSession';

/** Beside the title of a coach's clients. */
export function CoachClientsHeaderActions() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { isCoach } = useCoachingSession();
  return (
    <View style={styles.row}>
      <CoachingGuideButton topic="inviting" />
      {isCoach && (
        <ScreenHeaderButton
          icon="book-outline"
          accessibilityLabel={t('Contacts')}
          onPress={() => navigation.navigate('CoachContacts')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
