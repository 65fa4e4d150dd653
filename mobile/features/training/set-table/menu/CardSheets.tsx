/*
 * Keeps track of the one sheet a card may show and renders it. The hook holds the state and the
 * component turns it into a sheet, so the parent can call open from the footer, the header or a
 * row. Opening another sheet replaces the current one, which is how the menu leads on to the
 * choices and the interval targets.
 */
import { useMemo, useState } from 'react';
import type { EffortScale } from '#/components/amount-keyboard/EffortScaleToggle';
import { useDismissKeyboardIfOpen } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { ExerciseCardMenu, type CardMenuOptions } from './ExerciseCardMenu';
import { ExerciseChoiceSheet } from './ExerciseChoiceSheet';
import { IntervalTargetsSheet } from './IntervalTargetsSheet';
import { MeasurementSheet } from './MeasurementSheet';
import { RestMenu } from './RestMenu';
import { SetTypeMenu } from './SetTypeMenu';

export type CardSheet =
  | { kind: 'menu' | 'measurements' | 'choices' | 'rest' | 'targets' }
  | { kind: 'setType'; setNumber: number };

/** Which sheet of a card is open. A closed one stays known while it slides away. */
export function useCardSheets() {
  // Kept apart from isOpen so that close leaves the kind in place. The sheet stays mounted with
  // visible set to false and can animate out; clearing it at once would unmount it.
  const [sheet, setSheet] = useState<CardSheet | null>(null);
  const [isOpen, setOpen] = useState(false);
  const closeKeyboard = useDismissKeyboardIfOpen();
  // Memoised so that open keeps its identity between renders, as callbacks that are memoised on it
  // depend on that.
  const actions = useMemo(
    () => ({
      open: (next: CardSheet) => {
        closeKeyboard();
        setSheet(next);
        setOpen(true);
      },
      close: () => setOpen(false),
    }),
    [closeKeyboard],
  );
  return { sheet, isOpen, ...actions };
}

interface CardSheetsProps extends CardMenuOptions {
  entryKey: string;
  sheets: ReturnType<typeof useCardSheets>;
  effortScale: EffortScale;
  onEffortScaleChange: ((effortScale: EffortScale) => void) | undefined;
}

/** A card's sheets are made when they are first asked for: a long workout would carry dozens of them. */
export function CardSheets({
  entryKey,
  sheets,
  effortScale,
  onEffortScaleChange,
  ...options
}: CardSheetsProps) {
  const { sheet, isOpen, open, close } = sheets;
  const common = { entryKey, visible: isOpen, onClose: close };
  switch (sheet?.kind) {
    // Nothing has been opened yet. After the first opening this case doesn't come back, since
    // close never resets the sheet.
    case undefined:
      return null;
    case 'menu':
      return (
        <ExerciseCardMenu
          {...common}
          {...options}
          onChooseFromList={() => open({ kind: 'choices' })}
          onOpenIntervalTargets={() => open({ kind: 'targets' })}
        />
      );
    case 'measurements':
      return <MeasurementSheet {...common} {...{ effortScale, onEffortScaleChange }} />;
    case 'choices':
      return <ExerciseChoiceSheet {...common} />;
    case 'rest':
      return <RestMenu {...common} />;
    case 'targets':
      return <IntervalTargetsSheet {...common} />;
    case 'setType':
      return <SetTypeMenu {...common} setNumber={sheet.setNumber} />;
  }
}
