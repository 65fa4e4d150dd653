import { StyleSheet, View } from 'react-native';
import { CoachingGuideButton } from '../data/CoachingGuideButton';

/** Beside the title of a coach's clients. */
export const CoachClientsHeaderActions = () => (
  <View style={styles.row}>
    <CoachingGuideButton topic="inviting" />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
