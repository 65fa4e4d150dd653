import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { spacing } from '#/components/type/tokens';
import { XPBadge } from '#/components/xp/XPBadge';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { DaySummaries, DaySummarySkeleton } from './DaySummaries';
import { OwnFacts } from './OwnFacts';
import { RevuruButton } from './RevuruButton';
import { StoryArchiveButton } from './StoryArchiveButton';
import { XpInfoSheet } from './XpInfoSheet';

/** What only the person themselves finds on their profile. */
export function OwnActions() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [explainsXp, setExplainsXp] = useState(false);
  return (
    <>
      <OwnFacts />
      <View style={styles.buttons}>
        <Button
          style={styles.button}
          size="sm"
          variant="secondary"
          title={t('Edit profile')}
          onPress={() => navigation.navigate('EditProfile')}
        />
        <Button
          style={styles.button}
          size="sm"
          variant="secondary"
          title={t('Find friends')}
          onPress={() => navigation.navigate('FindFriends')}
        />
        <PressableOpacity
          accessibilityLabel={t('How you earn XP')}
          haptic="selection"
          onPress={() => setExplainsXp(true)}
          style={styles.xp}
        >
          <XPBadge size="lg" text="XP" />
        </PressableOpacity>
      </View>
      <DrawnLater skeleton={<DaySummarySkeleton />}>
        <DaySummaries />
      </DrawnLater>
      <RevuruButton />
      <StoryArchiveButton />
      <XpInfoSheet
        visible={explainsXp}
        onClose={() => setExplainsXp(false)}
        onDress={() => {
          setExplainsXp(false);
          navigation.navigate('RevuruMaker');
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  // As wide as its words need, and both as wide as there is room.
  button: { flexGrow: 1, flexShrink: 1, paddingHorizontal: spacing.sm },
  xp: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
