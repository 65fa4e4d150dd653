import { StyleSheet, View } from 'react-native';
import { AppIconTile } from '#/components/app-icon-tile/AppIconTile';
import { Text } from '#/components/type/Text';

/** The apps that most people come from, each by its initial and the colour that people know it by. */
const APPS = [
  { initial: 'S', gradient: ['#3D8BFF', '#1559D6'] },
  { initial: 'H', gradient: ['#3A3D46', '#101216'] },
  { initial: 'F', gradient: ['#FF6B5E', '#E0322B'] },
] as const;

const SIZE = 32;

/** Where a history can be brought along from. The names stand beside it, so screen readers skip it. */
export const ImportSourceIcons = () => (
  <View aria-hidden style={styles.icons}>
    {APPS.map(({ initial, gradient }, index) => (
      <View key={initial} style={index > 0 && styles.next}>
        <AppIconTile gradient={gradient} size={SIZE}>
          <Text variant="label" color="#FFFFFF" allowFontScaling={false}>
            {initial}
          </Text>
        </AppIconTile>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  icons: { flexDirection: 'row' },
  next: { marginLeft: -SIZE / 4 },
});
