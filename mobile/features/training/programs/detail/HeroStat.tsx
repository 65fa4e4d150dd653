import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface HeroStatProps {
  label: string;
  value: string;
}

/** A fact over the cover. */
export const HeroStat = ({ label, value }: HeroStatProps) => (
  <View style={styles.stat}>
    <Text variant="tabLabel" numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <Text variant="label" color="textOnImage" numberOfLines={1}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  stat: { flexShrink: 1 },
  label: { color: 'rgba(255,255,255,0.72)', textTransform: 'uppercase', letterSpacing: 0.4 },
});
