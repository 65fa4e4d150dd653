/*
 * Lists the person's games in sections and leads on to a game, to the sheet for a new one and to
 * the chat of all players. One hook supplies the games; the sections are filtered from its data on
 * every render, and each filled one is drawn as GameRows. Two local flags decide which sheet is
 * open. Before any data has come, placeholders or an error with a retry take the place of the
 * list.
 */
import type { WordsGameSummary } from '@corvanta/shared/src/games/words/WordGame';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useRefreshControl } from '#/components/lists/useRefreshControl';
import { Section } from '#/components/rows/Section';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ChatThread } from '../chat/ChatThread';
import { useWordsMessages } from '../chat/useWordsMessages';
import { LetterTile } from '../board/LetterTile';
import { useNow } from '../turns/useNow';
import { useFollowedWordsGames } from '../turns/useWordsGames';
import { GameRow } from './GameRow';
import { NewGameSheet } from './NewGameSheet';

/**
 * Tells the person's own games from those they could merely join, as the list can hold both.
 */
const isSeated = ({ players }: WordsGameSummary) => players.some(({ isYou }) => isYou);

/** The person's games: first where it is their turn, last what is over. */
export function GamesTab({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { data, error, mutate } = useFollowedWordsGames();
  const refreshControl = useRefreshControl(() => mutate());
  // Undefined until the first answer arrives, which is different from an empty list: undefined
  // shows placeholders or the error, an empty list the invitation to play.
  const games = data?.data;
  // The argument is true only when some game has a turn deadline. The comparison also turns the
  // undefined of a list that hasn't loaded into false.
  const now = useNow(games?.some(({ turnDeadline }) => turnDeadline !== undefined) === true);
  const [isMaking, setMaking] = useState(false);
  const [isTalking, setTalking] = useState(false);
  // The hook is told whether the chat sheet is open. Its messages may still be undefined, so the
  // thread gets an empty list until then.
  const talk = useWordsMessages(null, isTalking);
  // Used for presses on a row and also as onMade of the new game sheet, so both ways lead to the
  // same screen.
  const open = (gameId: string) => navigation.navigate('CorvantaWordsGame', { gameId });

  // The order here is the order on the screen, and a section without games is left out. A lobby
  // counts as waiting only for somebody seated in it; for others it appears under "Join in",
  // provided canJoin is set.
  const groups = [
    { title: t('Your turn'), games: games?.filter(({ isYourTurn }) => isYourTurn) },
    {
      title: t('Their turn'),
      games: games?.filter((game) => game.status === 'ACTIVE' && !game.isYourTurn),
    },
    { title: t('Waiting'), games: games?.filter((game) => game.status === 'LOBBY' && isSeated(game)) },
    { title: t('Join in'), games: games?.filter(({ canJoin }) => canJoin) },
    { title: t('Finished'), games: games?.filter(({ status }) => status === 'FINISHED') },
  ];
  // Games are checked before the error, so a list that is already there stays visible when a later
  // refresh fails. The placeholders are 76 high like the minimum of a GameRow, which keeps the
  // page from jumping much when the rows arrive.
  return (
    <>
      <WorkspaceScroll contentStyle={styles.page} refreshControl={refreshControl}>
        {games ? (
          <>
            {games.some(isSeated) ? (
              <Button size="lg" icon="add" title={t('New game')} onPress={() => setMaking(true)} />
            ) : (
              <EmptyState
                title={t('A word between sets')}
                message={t('Lay letters, and score. Against a friend, or against the computer.')}
                visual={<Tiles accent={accent} />}
                actionLabel={t('New game')}
                onAction={() => setMaking(true)}
              />
            )}
            {groups.map(
              ({ title, games: listed = [] }) =>
                listed.length > 0 && (
                  <Section key={title} title={title}>
                    {listed.map((game) => (
                      <GameRow
                        key={game.gameId}
                        game={game}
                        now={now}
                        accent={accent}
                        onPress={() => open(game.gameId)}
                      />
                    ))}
                  </Section>
                ),
            )}
            <Button
              variant="secondary"
              icon="chatbubbles-outline"
              title={t('Talk with all players')}
              onPress={() => setTalking(true)}
            />
          </>
        ) : error ? (
          <ErrorState title={t('Your games could not be loaded')} onRetry={() => void mutate()} />
        ) : (
          [0, 1, 2].map((place) => <Bone key={place} height={76} borderRadius={16} />)
        )}
      </WorkspaceScroll>
      <NewGameSheet visible={isMaking} onClose={() => setMaking(false)} onMade={open} />
      <BottomSheet
        visible={isTalking}
        onClose={() => setTalking(false)}
        title={t('All players')}
        showCloseButton
        keyboardAvoiding
      >
        <ChatThread messages={talk.messages ?? []} accent={accent} onSend={talk.send} />
      </BottomSheet>
    </>
  );
}

/**
 * Fans the tiles out around the middle of the row: places 0 to 3 turn by -7.5, -2.5, 2.5 and 7.5
 * degrees. The 1.5 is the middle of four places and has to change with their number. Letters serve
 * as keys, so each may occur only once.
 */
const Tiles = ({ accent }: { accent: string }) => (
  <View style={styles.tiles}>
    {(
      [
        ['R', 1],
        ['E', 1],
        ['S', 1],
        ['T', 1],
      ] as const
    ).map(([letter, points], place) => (
      <View key={letter} style={{ transform: [{ rotate: `${(place - 1.5) * 5}deg` }] }}>
        <LetterTile letter={letter} points={points} size={48} accent={accent} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  tiles: { flexDirection: 'row', gap: spacing.xs, marginBottom: spacing.md },
});
