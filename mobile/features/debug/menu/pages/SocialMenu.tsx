import { StyleSheet, View } from 'react-native';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { emulatedLoneliness, emulatedSuggestions } from '#/features/people/friends/friendSuggestions';
import { emulatedNoSquads } from '#/features/people/squads/emulatedNoSquads';
import { emulatedStories } from '#/features/people/stories/emulatedStories';
import type { ExternalStore } from '#/lib/stores/createExternalStore';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { createDebugActivity } from '../debugActivity';
import { MenuLink } from '../MenuLink';

export function SocialMenu() {
  const navigation = useRootStackNavigation();
  const { isAuthenticated } = useAuth();
  return (
    <View style={styles.page}>
      <MenuSection margin="mx-0">
        {isAuthenticated && (
          <MenuLink
            title="Share card of a made-up run"
            subtitle="The studio also copies how the card is made"
            icon="walk-outline"
            onPress={() =>
              navigation.navigate('CreateVavi', {
                activity: createDebugActivity(Date.now()),
                offersDescription: true,
              })
            }
          />
        )}
        <MenuLink
          title="Inbox headers"
          subtitle="Who has written, in three designs"
          icon="chatbubbles-outline"
          onPress={() => navigation.navigate('InboxHeaderLab')}
        />
      </MenuSection>
      <MenuSection title="Pretend" margin="mx-0" dividerInset={spacing.lg}>
        <FlagRow flag={emulatedStories} title="Stories" description="Made of any rows of the feed" />
        <FlagRow
          flag={emulatedSuggestions}
          title="Friend suggestions"
          description="People who aren’t there"
        />
        <FlagRow flag={emulatedLoneliness} title="No friends yet" />
        <FlagRow flag={emulatedNoSquads} title="No squads yet" />
      </MenuSection>
    </View>
  );
}

interface FlagRowProps {
  flag: ExternalStore<boolean>;
  title: string;
  description?: string;
}

const FlagRow = ({ flag, ...row }: FlagRowProps) => (
  <SettingsSwitchRow {...row} value={useExternalStore(flag)} onValueChange={(isOn) => void flag.set(isOn)} />
);

const styles = StyleSheet.create({ page: { gap: spacing.sm } });
