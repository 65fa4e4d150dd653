import { View } from 'react-native';
import { Text } from '#/components/type/Text';
import { DISPLAY_FONT } from '../../type/displayType';

export const StatCell = ({ value, label, color }: { value: string; label: string; color: string }) => (
  <View>
    <Text variant="numberSmall" style={{ color, fontFamily: DISPLAY_FONT, letterSpacing: -0.4 }}>
      {value}
    </Text>
    <Text variant="tabLabel" color="textTertiary" style={{ marginTop: 2 }}>
      {label}
    </Text>
  </View>
);
