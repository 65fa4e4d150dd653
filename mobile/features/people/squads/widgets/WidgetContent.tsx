import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  canInviteToOwnSquad,
  largePhotoHeight,
  ROLL_CALL,
  rollCallSeatCount,
  rollCallSeats,
  type SquadTopPhoto,
  type SquadWidgetSnapshot,
  WIDGET_BANDS,
} from '@corvanta/shared/src/people/squads/squadWidget';
import type { TileSize } from '@corvanta/shared/src/people/squads/squadTiles';
import { formatCompactNumber } from '@corvanta/shared/src/units/formatters';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Bone } from '#/components/kit/Bone';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SquadArt } from '../art/SquadArt';
import { useSquadVisuals } from '../art/squadVisuals';
import { useSquadWeekBoard, type WeekBoardRow } from '../data/squadBoards';
import { useSquadWidgetChat } from '../data/squadInbox';
import { useSquadSnapshot } from '../data/squadSnapshots';
import { useLiveTopPhoto } from '../data/useLiveTopPhoto';
import {
  BannerBackdrop,
  ChatLines,
  MediumHeader,
  onImageText,
  PhotoCredit,
  PhotoFill,
  PhotoScrims,
  RollCallFace,
  WidgetBadge,
} from './widgetParts';

interface WidgetProps {
  squad: CreatorSquad;
  /** Experience points of the week. */
  gains: number;
  width: number;
  height: number;
}

interface WidgetContentProps extends WidgetProps {
  size: TileSize;
  /** Whether it is on screen: the week's board is read only then. */
  active: boolean;
}

/** What a squad's widget shows, by its size. */
export function WidgetContent({ size, active, ...props }: WidgetContentProps) {
  if (size === 'small') return <SmallContent {...props} />;
  if (size === 'large') return <LargeContent {...props} active={active} />;
  return <MediumContent {...props} />;
}

function useEmptyChatLabel(squad: CreatorSquad) {
  const { t } = useLocalization();
  return useSquadVisuals(squad).isGym ? t('Gym chat') : t('Squad chat');
}

function SmallContent({ squad, width }: WidgetProps) {
  const { t } = useLocalization();
  const visuals = useSquadVisuals(squad);
  const { snapshot } = useSquadSnapshot(squad.creatorSquadId);
  const photo = useLiveTopPhoto(snapshot);
  const { unreadCount } = useSquadWidgetChat(squad.creatorSquadId, 0);
  const present = snapshot?.rollCall?.filter(({ trainedToday }) => trainedToday) ?? [];
  const total = snapshot?.memberCount ?? squad.memberCount ?? 0;
  return (
    <>
      {photo ? (
        <>
          <PhotoFill photo={photo} width={width} />
          <PhotoScrims />
        </>
      ) : (
        <BannerBackdrop squad={squad} width={width} />
      )}
      <View style={styles.column}>
        <View style={styles.between}>
          <SquadArt visuals={visuals} size={36} />
          <WidgetBadge count={unreadCount} />
        </View>
        <View style={styles.gap} />
        <Text
          variant="label"
          numberOfLines={photo ? 1 : 2}
          maxFontSizeMultiplier={1.2}
          color="textOnImage"
          style={onImageText}
        >
          {visuals.name}
        </Text>
        <View style={[styles.between, styles.facts]}>
          <Text
            variant="caption"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            color="textOnImage"
            style={[styles.gap, onImageText]}
          >
            {snapshot ? t('{count}/{total} today', { count: snapshot.trainedTodayCount ?? 0, total }) : ' '}
          </Text>
          {present.length > 0 && (
            <AvatarStack
              size={20}
              max={2}
              total={Math.min(2, present.length)}
              ground="#000000"
              people={present.map(({ displayName, userName, profilePhoto }, index) => ({
                key: userName ?? String(index),
                name: displayName || userName || '',
                uri: getMediaAssetImageUrl(profilePhoto, 96),
                thumbHash: profilePhoto?.thumbHash,
              }))}
            />
          )}
        </View>
      </View>
    </>
  );
}

function MediumContent(props: WidgetProps) {
  const { snapshot } = useSquadSnapshot(props.squad.creatorSquadId);
  const photo = useLiveTopPhoto(snapshot);
  if (photo) return <MediumPhoto {...props} photo={photo} />;
  return snapshot ? <MediumRollCall {...props} snapshot={snapshot} /> : <MediumChat {...props} />;
}

function MediumPhoto({ squad, gains, width, photo }: WidgetProps & { photo: SquadTopPhoto }) {
  const { unreadCount } = useSquadWidgetChat(squad.creatorSquadId, 0);
  return (
    <>
      <PhotoFill photo={photo} width={width} />
      <PhotoScrims />
      <View style={styles.column}>
        <MediumHeader squad={squad} gains={gains} unread={unreadCount} onPhoto />
        <View style={styles.gap} />
        <PhotoCredit photo={photo} />
      </View>
    </>
  );
}

function MediumChat({ squad, gains, width }: WidgetProps) {
  const chat = useSquadWidgetChat(squad.creatorSquadId, 2);
  return (
    <>
      <BannerBackdrop squad={squad} width={width} />
      <View style={styles.column}>
        <MediumHeader squad={squad} gains={gains} unread={chat.unreadCount} onPhoto />
        <View style={styles.gap} />
        <ChatLines lines={chat.lines} emptyLabel={useEmptyChatLabel(squad)} onArt />
      </View>
    </>
  );
}

function MediumRollCall({ squad, gains, width, snapshot }: WidgetProps & { snapshot: SquadWidgetSnapshot }) {
  const { surface, border } = useThemeColors();
  const chat = useSquadWidgetChat(squad.creatorSquadId, 1);
  const { faces, invites, more } = rollCallSeats(
    snapshot,
    rollCallSeatCount(width),
    canInviteToOwnSquad(squad),
  );
  return (
    <View style={styles.column}>
      <MediumHeader squad={squad} gains={gains} unread={chat.unreadCount} />
      <View style={styles.rollCall}>
        {faces.map((member, index) => (
          <View key={member.creatorProfileId ?? index} style={styles.seat}>
            <RollCallFace member={member} />
          </View>
        ))}
        {Array.from({ length: invites }, (_none, index) => (
          <View key={`invite-${index}`} style={styles.seat}>
            <View style={[styles.empty, { borderColor: border }]}>
              <Icon name="add" size={16} color="textTertiary" />
            </View>
          </View>
        ))}
        {more > 0 && (
          <View style={styles.seat}>
            <View style={[styles.more, { backgroundColor: surface }]}>
              <Text variant="tabLabel" allowFontScaling={false} color="textSecondary">
                +{more}
              </Text>
            </View>
          </View>
        )}
      </View>
      <View style={styles.gap} />
      <ChatLines lines={chat.lines} emptyLabel={useEmptyChatLabel(squad)} />
    </View>
  );
}

function LargeContent({ squad, gains, width, height, active }: WidgetProps & { active: boolean }) {
  const { creatorSquadId: squadId } = squad;
  const photo = useLiveTopPhoto(useSquadSnapshot(squadId).snapshot);
  const chat = useSquadWidgetChat(squadId, photo ? 1 : 2);
  const board = useSquadWeekBoard(squadId, active);
  return (
    <>
      {photo ? (
        <View style={{ height: largePhotoHeight(height) }}>
          <PhotoFill photo={photo} width={width} />
          <PhotoScrims />
          <View style={styles.column}>
            <MediumHeader squad={squad} gains={gains} unread={chat.unreadCount} onPhoto />
            <View style={styles.gap} />
            <PhotoCredit photo={photo} />
          </View>
        </View>
      ) : (
        <View style={[styles.inset, { height: WIDGET_BANDS.largeHeader }]}>
          <MediumHeader squad={squad} gains={gains} unread={chat.unreadCount} />
        </View>
      )}
      <View style={[styles.board, { gap: photo ? 5 : 6 }]}>
        {board
          ? board.map((row, index) => (
              <BoardRow key={row.id} row={row} place={index + 1} most={board[0]?.gains ?? 0} />
            ))
          : [0, 1, 2, 3, 4].map((row) => <Bone key={row} height={20} delay={row * 60} borderRadius={10} />)}
      </View>
      <View style={styles.gap} />
      <View style={styles.foot}>
        <ChatLines lines={chat.lines} emptyLabel={useEmptyChatLabel(squad)} />
      </View>
    </>
  );
}

function BoardRow({ row, place, most }: { row: WeekBoardRow; place: number; most: number }) {
  const { surface, primaryButton, textTertiary } = useThemeColors();
  const share = most > 0 ? row.gains / most : 0;
  return (
    <View style={styles.boardRow}>
      <Text variant="labelSmall" allowFontScaling={false} color="textTertiary" style={styles.place}>
        {place}
      </Text>
      <Avatar uri={row.photo} thumbHash={row.thumb} name={row.fullName} size={22} />
      <Text
        variant={row.me ? 'labelSmall' : 'bodySmall'}
        numberOfLines={1}
        allowFontScaling={false}
        style={styles.name}
      >
        {row.name}
      </Text>
      <View style={[styles.track, { backgroundColor: surface }]}>
        <View
          style={[
            styles.bar,
            { width: `${share * 100}%`, backgroundColor: row.me ? primaryButton : textTertiary },
          ]}
        />
      </View>
      <Text variant="labelSmall" allowFontScaling={false} color="textSecondary" style={styles.gains}>
        {formatCompactNumber(row.gains)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, padding: spacing.md },
  inset: { paddingHorizontal: spacing.md, paddingTop: spacing.md },
  gap: { flex: 1 },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  facts: { minHeight: 24, gap: spacing.xs },
  rollCall: {
    position: 'absolute',
    top: WIDGET_BANDS.rollCallTop,
    left: ROLL_CALL.inset,
    flexDirection: 'row',
  },
  seat: { width: ROLL_CALL.seat, height: 38 },
  empty: {
    width: 34,
    height: 34,
    margin: 2,
    borderRadius: 17,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    alignItems: 'center',
    justifyContent: 'center',
  },
  more: {
    width: 34,
    height: 34,
    margin: 2,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
  },
  board: { paddingHorizontal: spacing.md, paddingTop: 10 },
  boardRow: { height: WIDGET_BANDS.board / 5, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  place: { width: 12, textAlign: 'center' },
  name: { width: 72 },
  track: { flex: 1, height: 6, borderRadius: 3 },
  bar: { height: '100%', borderRadius: 3 },
  gains: { minWidth: 36, textAlign: 'right', fontVariant: ['tabular-nums'] },
  foot: { paddingHorizontal: spacing.md, paddingBottom: spacing.md },
});
