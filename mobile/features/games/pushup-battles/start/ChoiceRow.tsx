import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface ChoiceRowProps {
  icon: IconName;
  title: string;
  description: string;
  selected: boolean;
  onPress: () => void;
}

/** One of several ways, with what comes of it. */
export const ChoiceRow = ({ icon, title, description, selected, onPress }: ChoiceRowProps) => (
  <View accessibilityRole="radio" accessibilityState={{ checked: selected }}>
    <Card onPress={onPress} accessibilityLabel={title} accessibilityHint={description} style={styles.row}>
      <Icon name={icon} size={24} />
      <View style={styles.texts}>
        <Text variant="label">{title}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {description}
        </Text>
      </View>
      <ChoiceMark selected={selected} />
    </Card>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
