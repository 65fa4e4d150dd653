import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { BLANK, BOARD_SIZE } from '@corvanta/shared/src/games/words/wordRules';
import { useCallback, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useExplosion } from '#/components/bursts/EmojiExplosionProvider';
import { Button } from '#/components/kit/Button';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BoardCells, cellKey } from '../board/BoardCells';
import { type BoardGeometry, cellCenterToScreen, screenToCell } from '../board/boardGeometry';
import { GameBoard } from '../board/GameBoard';
import { useZoomValues } from '../board/useBoardZoom';
import { describeMove, errorMessage, errorStatus, shortName } from '../turns/wordTexts';
import { BagSheet } from './BagSheet';
import { BlankPicker } from './BlankPicker';
import { chooseLetter, draftAnchor, layTile, onRack, takeAllBack, takeBack, toPlacements } from './draft';
import { DraftTiles } from './DraftTiles';
import type { DragHandlers, DragSource } from './DraggableTile';
import { DraggedTile } from './DraggedTile';
import type { GameNotice } from './GameToast';
import { playBurst } from './playBurst';
import { PreviewBubble } from './PreviewBubble';
import { Rack, rackTileSize } from './Rack';
import { RackButton } from './RackButton';
import { sendPlay } from './sendPlay';
import { unseenTiles } from './unseenTiles';
import { useWordDraft } from './useWordDraft';
import { usePreview } from './usePreview';
import { useTypedLetters } from './useTypedLetters';

interface PlayAreaProps {
  game: WordsGame;
  accent: string;
  isBusy: boolean;
  setBusy: (isBusy: boolean) => void;
  /** Takes in the record that the server has answered with. */
  showGame: (game: WordsGame) => void;
  reload: () => void;
  say: (notice: GameNotice) => void;
}

/** What stands below the board. */
export const CONTROLS_HEIGHT = 132;
const LEAST_CONTROLS = 300;
const MOST_CONTROLS = 460;

/** The board, the rack, and the play that is put together on them. */
export function PlayArea({ game, accent, isBusy, setBusy, showGame, reload, say }: PlayAreaProps) {
  const { t } = useLocalization();
  const { isDark } = useMobileTheme();
  const reduceMotion = useReducedMotion();
  const window = useWindowDimensions();
  const { explode } = useExplosion();
  const { draft, changeDraft } = useWordDraft(game);
  const preview = usePreview(game, draft);
  const { cursor, setCursor } = useTypedLetters(game.board, draft, changeDraft);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const [selectedId, setSelectedId] = useState<string | null>(null);
  const [draggedId, setDraggedId] = useState<string | null>(null);
  const [blankId, setBlankId] = useState<string | null>(null);
  const [isBagOpen, setBagOpen] = useState(false);
  const [failures, setFailures] = useState(0);
  const [ownMove, setOwnMove] = useState(0);
  // What lay there when the screen was opened doesn't arrive.
  const [firstMove] = useState(game.lastMove?.moveNumber ?? 0);

  const above = Math.min(room.width - 2 * spacing.xs, room.height - CONTROLS_HEIGHT);
  const beside = Math.min(room.height, room.width - LEAST_CONTROLS - 3 * spacing.lg);
  // On a phone that lies on its side, the letters stand beside the board.
  const isBeside = beside > above;
  const size = Math.max(0, above, beside);
  const controls = Math.min(
    isBeside ? room.width - size - 3 * spacing.lg : room.width - 2 * spacing.sm,
    MOST_CONTROLS,
  );
  const cell = size / BOARD_SIZE;
  const zoom = useZoomValues();
  const frame = useRef<ViewInstance>(null);
  const area = useRef<ViewInstance>(null);
  const geometry = useSharedValue<BoardGeometry>({ x: 0, y: 0, size: 0 });
  const origin = useSharedValue({ x: 0, y: 0 });
  const measure = () => {
    frame.current?.measureInWindow((x, y, width) => geometry.set({ x, y, size: width }));
    area.current?.measureInWindow((x, y) => origin.set({ x, y }));
  };
  const isDragging = useSharedValue(0);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const hoverRow = useSharedValue(-1);
  const hoverCol = useSharedValue(-1);
  const drag = useMemo(
    () => ({ isDragging, x, y, hoverRow, hoverCol }),
    [hoverCol, hoverRow, isDragging, x, y],
  );
  const readZoom = () => ({ scale: zoom.scale.get(), tx: zoom.tx.get(), ty: zoom.ty.get() });

  const lay = (id: string, place: { row: number; col: number }) => {
    const isTaken = game.board.some((tile) => cellKey(tile) === cellKey(place));
    if (isTaken) return;
    haptics.light();
    changeDraft((now) => layTile(now, id, place, game.board));
    const isOpen = draft.tiles.some((tile) => tile.id === id && tile.letter === BLANK);
    if (isOpen && !draft.pending.some((tile) => tile.id === id && tile.letter !== BLANK)) setBlankId(id);
  };
  const dragging: DragHandlers = {
    onDragStart: ({ id }) => {
      measure();
      setSelectedId(null);
      setDraggedId(id);
    },
    onHoverCell: haptics.selection,
    onDragEnd: ({ id }, left, top, success) => {
      setDraggedId(null);
      if (!success) return;
      const place = screenToCell(left, top, geometry.get(), readZoom());
      if (place) lay(id, place);
      else changeDraft((now) => takeBack(now, id));
    },
    onTileTap: ({ kind, id }: DragSource) => {
      haptics.selection();
      const isChosen = selectedId === id;
      setSelectedId(isChosen ? null : id);
      if (isChosen && kind === 'draft') changeDraft((now) => takeBack(now, id));
    },
  };
  const pressCell = (row: number, col: number) => {
    if (selectedId) {
      lay(selectedId, { row, col });
      setSelectedId(null);
    } else {
      const isSame = cursor.row === row && cursor.col === col;
      setCursor({ row, col, isAcross: isSame ? !cursor.isAcross : cursor.isAcross, isKeyed: false });
    }
  };
  const latestPress = useLatest(pressCell);
  const onPressCell = useCallback((row: number, col: number) => latestPress.current(row, col), [latestPress]);
  const letters = useMemo(
    () => new Map([...game.board, ...draft.pending].map((tile) => [cellKey(tile), tile.letter])),
    [draft.pending, game.board],
  );

  const fail = (text?: string) => {
    haptics.error();
    setFailures((count) => count + 1);
    if (text !== undefined) say({ text, tone: 'error' });
  };
  const submit = async () => {
    const placements = toPlacements(draft);
    if (!game.isYourTurn || isBusy || placements.length === 0) return;
    const open = draft.pending.find(({ letter }) => letter === BLANK);
    if (open) {
      setBlankId(open.id);
      return;
    }
    if (preview && !preview.isValid) {
      fail(preview.reason ? t(preview.reason) : t('That move is not allowed'));
      return;
    }
    const anchor = draftAnchor(draft);
    setBusy(true);
    try {
      const { game: next, move } = await sendPlay(game, placements);
      haptics.success();
      if (anchor && !reduceMotion) {
        const from = cellCenterToScreen(anchor.row, anchor.col, geometry.get(), readZoom());
        explode(playBurst(move.isBingo, from, window));
      }
      setOwnMove(move.moveNumber);
      changeDraft(takeAllBack);
      setSelectedId(null);
      showGame(next);
      const you = next.players.find(({ isYou }) => isYou)?.profile.userId ?? undefined;
      say({ text: t(describeMove(move, next.players, you)) });
    } catch (failure) {
      const isOld = errorStatus(failure) === 409;
      fail(isOld ? undefined : errorMessage(failure, t('That move did not go through')));
      if (isOld) reload();
    } finally {
      setBusy(false);
    }
  };

  const lastMove = game.lastMove?.moveNumber ?? 0;
  const dragged =
    draft.pending.find(({ id }) => id === draggedId) ?? draft.tiles.find(({ id }) => id === draggedId);
  const anchor = draftAnchor(draft);
  const hasDraft = draft.pending.length > 0;
  const current = game.players.find(({ seat }) => seat === game.currentSeat);
  return (
    <View
      ref={area}
      style={[styles.area, isBeside && styles.row]}
      onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })}
    >
      <View style={!isBeside && styles.board}>
        <View ref={frame} onLayout={measure} style={{ width: size, height: size }}>
          {size > 0 && (
            <GameBoard
              size={size}
              board={game.board}
              lastMove={lastMove}
              animateMove={lastMove > firstMove && lastMove !== ownMove ? lastMove : undefined}
              isDark={isDark}
              accent={accent}
              reduceMotion={reduceMotion}
              zoom={zoom}
              bubble={
                anchor && preview && !draggedId
                  ? { ...anchor, content: <PreviewBubble preview={preview} accent={accent} /> }
                  : undefined
              }
            >
              <BoardCells
                cell={cell}
                letters={letters}
                cursor={cellKey(cursor)}
                takesFocus={cursor.isKeyed}
                onPressCell={onPressCell}
              />
              <DraftTiles
                {...dragging}
                pending={draft.pending}
                cell={cell}
                accent={accent}
                selectedId={selectedId}
                draggedId={draggedId}
                failures={failures}
                reduceMotion={reduceMotion}
                drag={drag}
                geometry={geometry}
                zoom={zoom}
              />
            </GameBoard>
          )}
        </View>
      </View>
      <View style={[styles.controls, { width: controls }]}>
        <Rack
          {...dragging}
          tiles={onRack(draft)}
          width={controls}
          accent={accent}
          selectedId={selectedId}
          draggedId={draggedId}
          drag={drag}
          geometry={geometry}
          zoom={zoom}
        />
        <View style={styles.buttons}>
          <RackButton icon="bag-handle-outline" label={t('Tiles left')} onPress={() => setBagOpen(true)} />
          {hasDraft ? (
            <RackButton
              icon="arrow-undo-outline"
              label={t('Take all letters back')}
              onPress={() => changeDraft(takeAllBack)}
            />
          ) : (
            <RackButton
              icon="shuffle"
              label={t('Mix the letters')}
              onPress={() => changeDraft((now) => ({ ...now, tiles: mixed(now.tiles) }))}
            />
          )}
          <Button
            flex={1}
            title={
              !game.isYourTurn && current
                ? t('{name}’s turn', { name: shortName(current.profile) })
                : preview?.isValid
                  ? t('Play for {score}', { score: preview.score })
                  : t('Play', 'game')
            }
            loading={isBusy}
            disabled={!game.isYourTurn || !hasDraft}
            onPress={submit}
          />
        </View>
      </View>
      {dragged && (
        <DraggedTile
          tile={dragged}
          drag={drag}
          origin={origin}
          size={rackTileSize(controls)}
          accent={accent}
        />
      )}
      <BlankPicker
        visible={blankId !== null}
        onClose={() => setBlankId(null)}
        onPick={(letter) => {
          if (blankId) changeDraft((now) => chooseLetter(now, blankId, letter));
          setBlankId(null);
        }}
      />
      <BagSheet
        visible={isBagOpen}
        onClose={() => setBagOpen(false)}
        unseen={unseenTiles(game)}
        bagCount={game.bagCount}
        accent={accent}
      />
    </View>
  );
}

const mixed = <Item,>(items: readonly Item[]): Item[] =>
  items
    .map((item) => ({ item, place: Math.random() }))
    .toSorted((one, other) => one.place - other.place)
    .map(({ item }) => item);

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center' },
  row: { flexDirection: 'row', justifyContent: 'center', gap: spacing.lg },
  board: { flex: 1, justifyContent: 'center' },
  controls: { gap: spacing.sm },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
