import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { RACK_SIZE } from '@corvanta/shared/src/games/words/wordRules';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { useLocalization } from '#/lib/localization/useLocalization';

interface GameMenuSheetProps {
  game: WordsGame;
  visible: boolean;
  onClose: () => void;
  isBusy: boolean;
  onExchange: () => void;
  onShowMoves: () => void;
  onMove: (type: 'PASS' | 'RESIGN') => void;
}

/** What else one can do than play a word. */
export function GameMenuSheet({
  game,
  visible,
  onClose,
  isBusy,
  onExchange,
  onShowMoves,
  onMove,
}: GameMenuSheetProps) {
  const { t } = useLocalization();
  const canMove = game.isYourTurn && !isBusy;
  return (
    <SheetMenu
      visible={visible}
      onClose={onClose}
      title={t('Word game')}
      items={[
        { title: t('All moves'), icon: 'list-outline', onPress: onShowMoves },
        game.status === 'ACTIVE' && {
          title: t('Exchange letters'),
          icon: 'swap-horizontal',
          disabled: !canMove || game.bagCount < RACK_SIZE,
          onPress: onExchange,
        },
        game.status === 'ACTIVE' && {
          title: t('Pass'),
          icon: 'play-skip-forward-outline',
          disabled: !canMove,
          onPress: () => onMove('PASS'),
          confirm: {
            title: t('Pass this turn?'),
            message: t('The game ends once everybody has passed twice in a row.'),
            confirmLabel: t('Pass'),
            destructive: false,
          },
        },
        game.status === 'ACTIVE' && {
          title: t('Resign'),
          icon: 'flag-outline',
          destructive: true,
          disabled: isBusy,
          onPress: () => onMove('RESIGN'),
          confirm: {
            title: t('Resign from this game?'),
            message: t('The others win it.'),
            confirmLabel: t('Resign'),
          },
        },
      ]}
    />
  );
}
