import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { MilestoneIcon } from '../MilestoneIcon';

interface GoalIdentityProps {
  info: CelebrationInfo;
  iconSize?: number;
  iconColor: string;
  nameStyle?: StyleProp<TextStyle>;
}

/** The icon and the name of what was kept up. The parent lays them out. */
export const GoalIdentity = ({ info, iconSize = 26, iconColor, nameStyle }: GoalIdentityProps) => (
  <>
    <View style={styles.icon}>
      <MilestoneIcon info={info} size={iconSize} color={iconColor} />
    </View>
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.7}
      allowFontScaling={false}
      style={[styles.name, nameStyle]}
    >
      {info.goalName}
    </Text>
  </>
);

const styles = StyleSheet.create({
  icon: { alignItems: 'center', justifyContent: 'center' },
  name: {
    flexShrink: 1,
    fontFamily: toFontFamily('Inter-SemiBold'),
    fontWeight: '600',
    fontSize: 16,
    lineHeight: 22,
    color: 'rgba(255, 255, 255, 0.86)',
  },
});
