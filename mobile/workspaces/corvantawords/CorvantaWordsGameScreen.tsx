import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { GameScreenBody } from './game/GameScreenBody';

export function CorvantaWordsGameScreen() {
  const gameId = useRootRouteParams<'CorvantaWordsGame'>()?.gameId;
  return (
    <EmojiExplosionProvider>
      {gameId && <GameScreenBody key={gameId} gameId={gameId} />}
    </EmojiExplosionProvider>
  );
}
