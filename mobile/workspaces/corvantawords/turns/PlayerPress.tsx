import type { WordsProfile } from '@corvanta/shared/src/games/words/WordGame';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { shortName } from './wordTexts';

interface PlayerPressProps {
  profile: WordsProfile;
  isYou?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Leads to another player's profile, where they can be blocked and reported. */
export function PlayerPress({ profile, isYou = false, style, children }: PlayerPressProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const leaveSheet = useLeaveSheet();
  const { userId } = profile;
  if (isYou || !userId) return <View style={style}>{children}</View>;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityHint={t("Open {name}'s profile", { name: shortName(profile) })}
      hitSlop={8}
      onPress={() => {
        leaveSheet();
        // Their own id leads to a profile, too.
        navigation.navigate('CreatorProfile', { creatorProfileId: userId });
      }}
      style={style}
    >
      {children}
    </PressableOpacity>
  );
}
