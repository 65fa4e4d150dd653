import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useEarlyColors } from './useEarlyColors';

export function StartupSpinner() {
  const { background, primary } = useEarlyColors();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ActivityIndicator size="large" color={primary} accessibilityLabel="Corvanta is starting" />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
