import { View } from 'react-native';
import { Text } from '#/components/type/Text';

interface StatColumnProps {
  label: string;
  value: string;
}

/** A figure that runs with the replay. */
export const StatColumn = ({ label, value }: StatColumnProps) => (
  <View>
    <Text variant="caption" color="textSecondary" numberOfLines={1}>
      {label}
    </Text>
    <Text variant="numberSmall" numberOfLines={1}>
      {value}
    </Text>
  </View>
);
