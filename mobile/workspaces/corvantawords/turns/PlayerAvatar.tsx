import type { WordsProfile } from '@corvanta/shared/src/games/words/WordGame';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { RobotGlyph } from './RobotGlyph';
import { shortName } from './wordTexts';

interface PlayerAvatarProps {
  player: { isBot: boolean };
  profile: WordsProfile;
  size: number;
}

/** A player's face, or a robot's for opponents whom the server plays. */
export function PlayerAvatar({ player, profile, size }: PlayerAvatarProps) {
  const { t } = useLocalization();
  const { border, card, text } = useThemeColors();
  if (!player.isBot) return <Avatar uri={profile.profilePhotoUrl} name={shortName(profile)} size={size} />;
  return (
    <View
      {...drawingOf(t('Emulated opponent'))}
      style={[
        styles.robot,
        { width: size, height: size, borderRadius: size / 2, borderColor: border, backgroundColor: card },
      ]}
    >
      <RobotGlyph size={size * 0.58} color={text} />
    </View>
  );
}

const styles = StyleSheet.create({
  robot: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});
