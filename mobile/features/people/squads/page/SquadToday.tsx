import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MilestoneCelebrationLayer } from '#/features/reactions/claps/MilestoneCelebrationLayer';
import { FeedList } from '../../feed/FeedList';
import { useMySquadGains } from '../data/squadBoards';
import { useSquadSnapshot, useSquadSnapshotSync } from '../data/squadSnapshots';
import { useLiveTopPhoto } from '../data/useLiveTopPhoto';
import {
  BannerBackdrop,
  PhotoCredit,
  PhotoFill,
  PhotoScrims,
  RollCallFace,
  XpLabel,
} from '../widgets/widgetParts';
import { SquadStarterChecklist } from './SquadStarterChecklist';

interface SquadTodayProps {
  squad: CreatorSquad;
  squadId: string;
  onInvite: (() => void) | undefined;
  onChat: () => void;
}

/** The day in a squad: who has trained, the best photo, and what everybody did and wrote. */
export function SquadToday({ squad, squadId, onInvite, onChat }: SquadTodayProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [isStarterKnown, setStarterKnown] = useState(false);
  const noteStarter = useCallback(() => setStarterKnown(true), []);
  const write = () => navigation.navigate('PostComposer', { squadId, squadName: squad.name ?? undefined });
  return (
    <EmojiExplosionProvider poolSize={120}>
      <MilestoneCelebrationLayer>
        <FeedList
          feedType="squad"
          squadId={squadId}
          header={
            <View style={styles.head}>
              <TodayCard squad={squad} squadId={squadId} />
              <Card onPress={write} accessibilityLabel={t('Write to the squad')} padding="px-4 py-3">
                <View style={styles.write}>
                  <Icon name="create-outline" color="textSecondary" />
                  <Text color="textSecondary">{t('Write to the squad')}</Text>
                </View>
              </Card>
              <SquadStarterChecklist
                squad={squad}
                squadId={squadId}
                onInvite={onInvite}
                onChat={onChat}
                onKnown={noteStarter}
              />
            </View>
          }
          isHeaderComing={!isStarterKnown}
          empty={
            <EmptyState
              compact
              icon="barbell-outline"
              title={t('Nothing here yet')}
              message={t('What anybody in the squad trains or writes shows here.')}
            />
          }
        />
      </MilestoneCelebrationLayer>
    </EmojiExplosionProvider>
  );
}

const CARD_WIDTH = 720;
const PHOTO_HEIGHT = 240;

function TodayCard({ squad, squadId }: { squad: CreatorSquad; squadId: string }) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  useSquadSnapshotSync([squadId], useIsFocused());
  const { snapshot, failed } = useSquadSnapshot(squadId);
  const photo = useLiveTopPhoto(snapshot);
  const gains = useMySquadGains().get(squadId) ?? 0;
  const count = snapshot?.trainedTodayCount ?? 0;
  const total = snapshot?.memberCount ?? squad.memberCount ?? 0;
  if (!snapshot && !failed) {
    return (
      <View aria-busy style={styles.today}>
        <Bone height={PHOTO_HEIGHT} borderRadius={radii.xl} />
        <View style={styles.comingFaces}>
          {[0, 1, 2, 3, 4].map((place) => (
            <Bone key={place} width={38} height={38} borderRadius={19} />
          ))}
        </View>
      </View>
    );
  }
  return (
    <View style={styles.today}>
      <View style={[styles.picture, photo && styles.photo, { borderRadius: radii.xl }]}>
        {photo ? (
          <>
            <PhotoFill photo={photo} width={CARD_WIDTH / 2} />
            <PhotoScrims />
          </>
        ) : (
          <BannerBackdrop squad={squad} width={CARD_WIDTH / 2} />
        )}
        <View style={styles.facts}>
          <View style={styles.between}>
            <View>
              <Text variant="numberLarge" color="textOnImage">
                {count}
                <Text variant="numberSmall" color="textOnImage">
                  {' '}
                  / {total}
                </Text>
              </Text>
              <Text variant="bodySmall" color="textOnImage">
                {t('trained today')}
              </Text>
            </View>
            <XpLabel gains={gains} size={15} color="textOnImage" />
          </View>
          <View style={styles.fill} />
          {photo && <PhotoCredit photo={photo} />}
        </View>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.faces}>
        {snapshot?.rollCall?.map((member, index) => (
          <View key={member.creatorProfileId ?? index} style={styles.face}>
            <RollCallFace member={member} />
            <Text variant="tabLabel" numberOfLines={1} color={member.trainedToday ? 'text' : 'textTertiary'}>
              {(member.displayName || member.userName || '').split(' ')[0]}
            </Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: spacing.lg },
  today: { gap: spacing.md },
  picture: { height: 112, overflow: 'hidden' },
  photo: { height: PHOTO_HEIGHT },
  facts: { flex: 1, padding: spacing.lg },
  between: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  fill: { flex: 1 },
  faces: { gap: spacing.sm },
  comingFaces: { height: 58, flexDirection: 'row', gap: spacing.lg, paddingHorizontal: 7 },
  face: { width: 52, alignItems: 'center', gap: 6 },
  write: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
