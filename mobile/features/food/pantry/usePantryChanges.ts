import type { Pantry, PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';
import { toast } from '#/components/toast/toast';
import { useLatest } from '#/hooks/useLatest';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createTurns } from '#/lib/turns/createTurns';
import { fetchPantry, savePantryItems } from './pantryStore';
import { usePantryItems } from './usePantryItems';

/** Each save replaces the whole pantry, so each builds on what the one before it has left. */
const inTurn = createTurns();

/** The pantry with its changes, which show at once and are taken back when the server can't be reached. */
export function usePantryChanges() {
  const { t } = useLocalization();
  const { items, wasRead, readAgain, ...state } = usePantryItems();

  const latest = useLatest(items);

  const save = async (toNext: (items: readonly PantryItem[]) => PantryItem[]) => {
    if (!wasRead) return;
    const toAnswer = (data: Pantry) => ({ data });
    try {
      await readAgain(
        // Another device may have changed the pantry since it was read here.
        inTurn(async () => toAnswer(await savePantryItems(toNext((await fetchPantry()).items)))),
        { optimisticData: toAnswer({ items: toNext(latest.current) }), revalidate: false },
      );
    } catch (failure) {
      toast.error(t('Your pantry could not be saved'), getErrorMessage(failure));
    }
  };
  return {
    ...state,
    items,
    wasRead,
    readAgain: () => readAgain(),
    setQuantity: (item: PantryItem, quantity: number) =>
      void save((now) => now.map((one) => (isSame(one, item) ? { ...one, quantity } : one))),
    remove: (item: PantryItem) => {
      void save((now) => now.filter((one) => !isSame(one, item)));
      toast.info(t('{food} removed', { food: item.name }), undefined, {
        label: t('Undo'),
        onPress: () => void save((now) => [...now, item]),
      });
    },
  };
}

/** Items have no ids, and the pantry may have been read again since the row was drawn. */
const isSame = (a: PantryItem, b: PantryItem) => a.name === b.name && a.unit === b.unit;
