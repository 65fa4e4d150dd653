import { DICE_PACKS } from '@corvanta/shared/src/games/dice/dicePacks.table';
import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { micParts } from '#/components/docked/micParts';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useTakesShakes } from '#/features/training/quick-tools/shakeTakers';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { usePersistentState } from '#/lib/stores/usePersistentState';
import type { DiceBoardHandle, DiceBoardProps } from './DiceBoard';
import { DicePackPicker } from './packs/DicePackPicker';
import { useDicePackMedia } from './packs/useDicePackMedia';
import { DiceNotice, type Notice } from './result/DiceNotice';
import { DiceResult } from './result/DiceResult';
import { loadDiceSounds, playDiceLand, playDiceThud, unloadDiceSounds } from './sounds/diceSounds';
import { useDiceAudio } from './sounds/useDiceAudio';
import { useDiceGame } from './useDiceGame';

interface DiceGameScreenProps {
  Board: ComponentType<DiceBoardProps>;
  /** Leads to the other game. */
  switchButton: { icon: IconName; label: string; onPress: () => void } | undefined;
  /** The board has loaded. */
  onReady?: () => void;
}

/** Two dice that say what to do next: how much, and which move. */
export function DiceGameScreen({ Board, switchButton, onReady = () => {} }: DiceGameScreenProps) {
  const { t } = useLocalization();
  const { background, textSecondary } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const window = useWindowDimensions();
  // On a phone that lies on its side, packs and result stand beside the dice.
  const isLow = window.width > window.height && window.height < LOW;
  const { isListening = false } = micParts.use();
  const [isMissing, setMissing] = useState(false);
  const board = useRef<DiceBoardHandle>(null);
  /** Somebody has pressed the button before the board was there. */
  const isAwaited = useRef(false);
  const attachBoard = (handle: DiceBoardHandle | null) => {
    board.current = handle;
    if (!handle || !isAwaited.current) return;
    isAwaited.current = false;
    handle.roll();
  };
  const roll = () => {
    isAwaited.current = !board.current;
    board.current?.roll();
  };
  // The other game goes on with it.
  const { value: packId, setValue: setPackId } = usePersistentState<string>(
    'workoutDice.pack.v1',
    DICE_PACKS[0].id,
  );
  const pack = DICE_PACKS.find(({ id }) => id === packId) ?? DICE_PACKS[0];
  const media = useDicePackMedia(pack);
  const [notice, setNotice] = useState<Notice>({ count: 0, text: '', isShaken: false });
  const notify = (text: string, isShaken = false) =>
    setNotice(({ count }) => ({ count: count + 1, text, isShaken }));
  const { mode, cycle } = useDiceAudio(isFocused && !isListening, () => {});
  const game = useDiceGame(pack, mode.sound, (rounds) =>
    notify(rounds === 1 ? t('First round of the day') : t('{count} rounds today', { count: rounds })),
  );
  useTakesShakes(isFocused);
  useEffect(() => {
    loadDiceSounds();
    return unloadDiceSounds;
  }, []);

  const isBusy = game.isRolling || game.moment !== null;
  return (
    <View style={[styles.screen, { backgroundColor: background, paddingBottom: bottom + spacing.lg }]}>
      <ScreenHeader
        title={t('Workout dice')}
        right={
          <>
            {switchButton && (
              <ScreenHeaderButton
                icon={switchButton.icon}
                accessibilityLabel={switchButton.label}
                disabled={isBusy}
                onPress={switchButton.onPress}
              />
            )}
            <ScreenHeaderButton icon={mode.icon} accessibilityLabel={t(mode.label)} onPress={cycle} />
          </>
        }
      />
      <View style={[styles.page, isLow && styles.lowPage]}>
        <DicePackPicker
          packs={DICE_PACKS}
          selected={pack}
          isDisabled={isBusy}
          isColumn={isLow}
          idleColor={textSecondary}
          onSelect={(id) => {
            setPackId(id);
            game.clear();
          }}
        />
        <View style={styles.tray}>
          <Board
            ref={attachBoard}
            pack={pack}
            isLocked={game.moment !== null || !isFocused}
            onReady={onReady}
            onFail={() => setMissing(true)}
            onSwitch={switchButton?.onPress}
            onRefuse={() => {
              haptics.warning();
              notify(t('Finish this one first'), true);
            }}
            game={game}
            onLand={(amountFace, moveFace) => {
              if (mode.sound) playDiceLand();
              game.onLand(amountFace, moveFace);
            }}
            onKnock={(intensity) => {
              if (mode.sound) playDiceThud(intensity);
            }}
          />
          <DiceNotice notice={notice} />
        </View>
        <View style={isLow && styles.beside}>
          <DiceResult game={game} pack={pack} media={media} isMissing={isMissing} onThrow={roll}>
            <Text variant="caption" color="textTertiary" align="center" style={styles.rounds}>
              {game.rounds > 0 &&
                (game.rounds === 1 ? t('1 round today') : t('{count} rounds today', { count: game.rounds }))}
            </Text>
          </DiceResult>
        </View>
      </View>
    </View>
  );
}

const LOW = 600;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, flex: 1, gap: spacing.md },
  lowPage: { maxWidth: '100%', flexDirection: 'row' },
  tray: { flex: 1 },
  beside: { width: 300, justifyContent: 'center' },
  rounds: { minHeight: 16 },
});
