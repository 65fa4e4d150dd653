import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { ScrollView } from 'react-native';
import { EmptyState } from '#/components/kit/EmptyState';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlayerAvatar } from '../turns/PlayerAvatar';
import { describeMove } from '../turns/wordTexts';

interface MovesSheetProps {
  game: WordsGame;
  visible: boolean;
  onClose: () => void;
}

/** All that has been played, the latest first. */
export function MovesSheet({ game, visible, onClose }: MovesSheetProps) {
  const { t } = useLocalization();
  const you = game.players.find(({ isYou }) => isYou)?.profile.userId ?? undefined;
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('All moves')} showCloseButton>
      <ScrollView>
        {game.moves.length === 0 && (
          <EmptyState compact icon="list-outline" title={t('Nobody has moved yet')} />
        )}
        {game.moves.toReversed().map((move) => {
          const player = game.players[move.seat];
          const others = move.words.slice(1).map(({ word, score }) => `${word} ${score}`);
          return (
            <ListItem
              key={move.moveNumber}
              title={move.words[0]?.word ?? t(describeMove(move, game.players, you))}
              subtitle={others.length > 0 ? others.join(' · ') : undefined}
              leading={player && <PlayerAvatar player={player} profile={player.profile} size={32} />}
              right={move.type === 'PLAY' && <Text variant="numberSmall">{`+${move.score}`}</Text>}
            />
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}
