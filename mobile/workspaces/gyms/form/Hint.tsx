import { View } from 'react-native';
import { Text } from '#/components/type/Text';

interface HintProps {
  children: string;
  tone?: 'quiet' | 'danger';
}

/** A line below a field, which is read out when it changes. */
export const Hint = ({ children, tone = 'quiet' }: HintProps) => (
  <View accessibilityLiveRegion="polite">
    <Text variant="caption" color={tone === 'danger' ? 'error' : 'textTertiary'}>
      {children}
    </Text>
  </View>
);
