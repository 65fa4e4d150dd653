import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoButton } from '../../kit/DemoButton';
import { DemoPage } from '../../kit/DemoPage';
import { useSettleStyle } from '../../kit/useSettleStyle';
import { InviteButton } from './InviteButton';
import { SourceList } from './SourceList';
import { TrainingWeek } from './TrainingWeek';

/** Both ways are good ones. One of them has company. */
export function VariantTwoPaths({ onClose }: { onClose: () => void }) {
  const [together, setTogether] = useState(true);
  const settle = useSettleStyle(together);
  return (
    <DemoPage
      onClose={onClose}
      title="How do you want to train?"
      lead="You can change your mind any week."
      footer={together ? <InviteButton /> : <DemoButton title="Start on my own" onPress={onClose} />}
    >
      <View role="radiogroup" style={styles.paths}>
        <Path icon="person-outline" label="Solo" isChecked={!together} onPress={() => setTogether(false)} />
        <Path
          icon="people-outline"
          label="With a friend"
          isChecked={together}
          onPress={() => setTogether(true)}
        />
      </View>
      <Animated.View aria-live="polite" style={[styles.answer, settle]}>
        <TrainingWeek together={together} />
        <Text variant="h4">
          {together ? 'Three days, two of them shared' : 'Three days, at your own pace'}
        </Text>
        <Text color="textSecondary">
          {together
            ? 'Among 602 overweight adults in a study, those with company walked 637 to 920 steps a day more than those without.'
            : 'Nobody to wait for. If the third week gets long, a friend is one link away.'}
        </Text>
      </Animated.View>
      <SourceList />
    </DemoPage>
  );
}

interface PathProps {
  icon: IconName;
  label: string;
  isChecked: boolean;
  onPress: () => void;
}

function Path({ icon, label, isChecked, onPress }: PathProps) {
  const { card, text, border } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: isChecked }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.path,
        { backgroundColor: card, borderColor: isChecked ? text : border },
        isChecked && styles.checked,
      ]}
    >
      <View style={styles.marks}>
        <Icon name={icon} size={28} />
        <Icon
          name={isChecked ? 'radio-button-on' : 'radio-button-off'}
          size={22}
          color={isChecked ? 'text' : 'textTertiary'}
        />
      </View>
      <Text variant="barTitle">{label}</Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  paths: { flexDirection: 'row', gap: spacing.md },
  path: {
    flex: 1,
    minHeight: 124,
    justifyContent: 'space-between',
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: 18,
  },
  // The wider line takes its room from the padding.
  checked: { borderWidth: 1.5, padding: spacing.lg - 0.5 },
  marks: { flexDirection: 'row', justifyContent: 'space-between' },
  answer: { gap: spacing.md },
});
