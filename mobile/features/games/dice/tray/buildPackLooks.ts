/*
 * Lays out what is written on both dice of a pack and pairs it with colours. Amounts become a
 * number with a caption, moves become fitted lines of their translated names, and buildDieLook
 * joins each set with body and ink. Faces keep the order of the pack's lists, because a landed
 * face number is later used as an index into those same lists.
 */
import type { DicePack } from '@corvanta/shared/src/games/dice/DicePack';
import { DICE_ACCENT_INK } from '@corvanta/shared/src/games/dice/resolveRoll';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { fitText } from '@corvanta/shared/src/share-cards/letters/fitText';
import { buildDieLook, type DieLook } from './diceScene';
import { DIE_FONT, layoutAmountFace, layoutMarkedAmountFace, layoutMoveFace } from './faceLines';

/** The app's mark is drawn 32 points wide and high. */
const MARK = { width: 32, height: 32 };
/** The side that carries it. */
const MARKED_FACE = 0;
const NAME = { width: 62, height: 52, maxLines: 3 };

/** Both dice of a pack: the amounts on the first, the moves on the second. */
export function buildPackLooks(
  { colors, amounts, moves }: DicePack,
  { size, isDark, t }: { size: number; isDark: boolean; t: Translate },
): [DieLook, DieLook] {
  const captions = amounts.map((amount) =>
    amount.kind === 'seconds'
      ? { main: String(amount.seconds), caption: t('SECONDS') }
      : { main: String(amount.reps), caption: t('REPS') },
  );
  const marked = captions[MARKED_FACE];
  // The marked side is laid out apart, since its lines move down to leave room and the mark's
  // place follows from them. The empty texts serve a pack without amounts.
  const { lines, mark } = layoutMarkedAmountFace(size, marked?.main ?? '', marked?.caption ?? '', MARK);
  const amountFaces = captions.map(({ main, caption }, face) =>
    face === MARKED_FACE ? lines : layoutAmountFace(size, main, caption),
  );
  // The name is broken into lines at the font's base size; layoutMoveFace then sets the letters'
  // size from the die.
  const moveFaces = moves.map(({ name }) => layoutMoveFace(size, fitText(t(name), DIE_FONT, NAME).lines));
  return [
    buildDieLook({ body: colors.main, ink: DICE_ACCENT_INK }, amountFaces, { ...mark, face: MARKED_FACE }),
    buildDieLook(
      isDark ? { body: colors.pale, ink: colors.deep } : { body: colors.deep, ink: colors.pale },
      moveFaces,
    ),
  ];
}
