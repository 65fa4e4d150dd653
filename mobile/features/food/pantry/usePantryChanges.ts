import type { PantryItem } from '@corvanta/shared/src/meals/PantryItem';
import { toast } from '#/components/toast/toast';
import { getApiErrorDetails } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createTurns } from '#/lib/turns/createTurns';
import { savePantryItems } from './pantryStore';
import { usePantryItems } from './usePantryItems';

/** Each save replaces the whole pantry, so the last one must also arrive last. */
const inTurn = createTurns();

/** The pantry with its changes, which show at once and are taken back when the server can't be reached. */
export function usePantryChanges() {
  const { t } = useLocalization();
  const { items, wasRead, readAgain, ...state } = usePantryItems();

  const save = async (next: readonly PantryItem[]) => {
    if (!wasRead) return;
    const toAnswer = (data: { items: PantryItem[] }) => ({ data });
    try {
      await readAgain(
        inTurn(async () => toAnswer(await savePantryItems(next))),
        { optimisticData: toAnswer({ items: [...next] }), revalidate: false },
      );
    } catch (failure) {
      toast.error(t('Your pantry could not be saved'), getApiErrorDetails(failure).message);
    }
  };
  return {
    ...state,
    items,
    wasRead,
    readAgain: () => readAgain(),
    setQuantity: (item: PantryItem, quantity: number) =>
      void save(items.map((one) => (one === item ? { ...one, quantity } : one))),
    remove: (item: PantryItem) => {
      void save(items.filter((one) => one !== item));
      toast.info(t('{food} removed', { food: item.name }), undefined, {
        label: t('Undo'),
        onPress: () => void save(items),
      });
    },
  };
}
