import type { CoachWelcomeVideo } from '@corvanta/shared/src/coaching/practice/CoachSettings';
import type { MyCoaching } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCoachAccountFlag } from '../data/coachAccountFlag';
import { WelcomeFilm } from '../data/WelcomeFilm';

/** What the coach says to everybody who begins. */
export function WelcomeCard({ mine: { welcomeMessage, welcomeVideo } }: { mine: MyCoaching }) {
  if (!welcomeMessage && !welcomeVideo) return null;
  return (
    <Card style={styles.card}>
      {welcomeMessage && (
        <View style={styles.message}>
          <Icon name="chatbubble-ellipses-outline" size={20} color="textSecondary" />
          <Text style={styles.text}>{welcomeMessage}</Text>
        </View>
      )}
      {welcomeVideo && <WatchedOnce key={welcomeVideo.mediaAssetId} video={welcomeVideo} />}
    </Card>
  );
}

/** Whoever has seen it finds their plans sooner from the next visit on. */
function WatchedOnce({ video }: { video: CoachWelcomeVideo }) {
  const { t } = useLocalization();
  const [isSeen, markSeen] = useCoachAccountFlag('welcome-seen', video.mediaAssetId);
  const [isOpen, setOpen] = useState(false);
  const play = () => {
    setOpen(true);
    markSeen();
  };
  if (isSeen === null) return null;
  return isSeen && !isOpen ? (
    <Button
      variant="secondary"
      icon="play"
      title={t('Watch the welcome again')}
      onPress={() => setOpen(true)}
    />
  ) : (
    <WelcomeFilm video={video} onPlay={play} />
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  message: { flexDirection: 'row', gap: spacing.md },
  text: { flex: 1 },
});
