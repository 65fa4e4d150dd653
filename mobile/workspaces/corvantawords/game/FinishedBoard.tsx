import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { useState } from 'react';
import { View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { GameBoard } from '../board/GameBoard';
import { useZoomValues } from '../board/useBoardZoom';

/** The board as the game has left it. */
export function FinishedBoard({ game, accent }: { game: WordsGame; accent: string }) {
  const { isDark } = useMobileTheme();
  const zoom = useZoomValues();
  const [size, setSize] = useState(0);
  return (
    <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout.width)}>
      {size > 0 && (
        <GameBoard
          size={size}
          board={game.board}
          lastMove={game.lastMove?.moveNumber ?? 0}
          isDark={isDark}
          accent={accent}
          reduceMotion
          zoom={zoom}
        />
      )}
    </View>
  );
}
