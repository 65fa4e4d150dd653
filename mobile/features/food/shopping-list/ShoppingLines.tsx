import { dishName } from '@corvanta/shared/src/localization/phrase';
import { formatUnitAmount } from '@corvanta/shared/src/food/meals/amountTexts';
import { guessAisle } from '@corvanta/shared/src/food/meals/guessAisle';
import { readFoodLine } from '@corvanta/shared/src/food/meals/readFoodLine';
import type { ShoppingLine, ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import { amountPhrase } from '@corvanta/shared/src/food/nutrition/amountPhrase';
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NamePromptSheet } from '#/components/inputs/NamePromptSheet';
import { Button } from '#/components/kit/Button';
import { LongList } from '#/components/lists/LongList';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRecipeUnits } from '../recipes/recipeUnits';
import { changeShoppingLine, putBackLines, removeLines } from './changeShoppingLists';
import { ShoppingRow } from './ShoppingRow';
import { AISLE_NAMES, type ShoppingRowItem, toShoppingRows } from './shoppingRows';
import { useSaving } from './useSaving';
import { useTicks } from './useTicks';

/** A list's lines by aisle, to be ticked off. */
export function ShoppingLines({ list }: { list: ShoppingList }) {
  const { t } = useLocalization();
  const { system } = useRecipeUnits();
  const saving = useSaving();
  const { isTicked, tick } = useTicks(list.shoppingListId, list);
  const { shoppingListId, items = [] } = list;
  const [editing, setEditing] = useState({ itemId: '', isOpen: false });
  const edited = items.find(({ itemId }) => itemId === editing.itemId);
  const edit = useCallback((itemId: string) => setEditing({ itemId, isOpen: true }), []);
  const rows = useMemo(() => toShoppingRows(list.items ?? []), [list.items]);
  const ticked = items.filter(isTicked);
  const left = items.length - ticked.length;

  const remove = useCallback(
    async (gone: readonly ShoppingLine[]) => {
      if (!(await saving(removeLines({ shoppingListId }, gone)))) return;
      const [only] = gone;
      toast.info(
        gone.length === 1 && only
          ? t('{food} removed', { food: dishName(only.name) })
          : t('{count} removed', { count: gone.length }),
        undefined,
        { label: t('Undo'), onPress: () => void saving(putBackLines({ shoppingListId }, gone)) },
      );
    },
    [saving, shoppingListId, t],
  );
  const removeOne = useCallback(
    (itemId: string) => void remove((list.items ?? []).filter((line) => line.itemId === itemId)),
    [list.items, remove],
  );

  const rewrite = (text: string) => {
    const { name: typed, quantity, unit } = readFoodLine(text);
    if (!edited || !typed) return;
    const name = typed === t(dishName(edited.name)) ? edited.name : typed;
    const aisle = name === edited.name ? edited.aisle : guessAisle(name);
    void saving(changeShoppingLine(list, edited.itemId, { name, quantity: quantity ?? 1, unit, aisle }));
  };

  return (
    <>
      <LongList
        data={rows}
        extraData={isTicked}
        keyExtractor={(row) => (row.kind === 'aisle' ? row.aisle : row.line.itemId)}
        getItemType={(row) => row.kind}
        contentContainerStyle={styles.page}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <View style={styles.summary}>
            <Text variant="numberLarge">{left}</Text>
            <Text color="textSecondary" style={styles.left}>
              {left === 0 ? t('You have everything') : t('left to buy')}
            </Text>
            {ticked.length > 0 && (
              <Button
                variant="outline"
                title={t('Remove {count} ticked', { count: ticked.length })}
                onPress={() => remove(ticked)}
              />
            )}
          </View>
        }
        renderItem={({ item }: { item: ShoppingRowItem }) =>
          item.kind === 'aisle' ? (
            <SectionLabel style={styles.aisle}>{t(AISLE_NAMES[item.aisle])}</SectionLabel>
          ) : (
            <ShoppingRow
              itemId={item.line.itemId}
              name={item.line.name}
              amount={amountOf(item.line)}
              isTicked={isTicked(item.line)}
              isFirst={item.isFirst}
              isLast={item.isLast}
              onTick={tick}
              onEdit={edit}
              onRemove={removeOne}
            />
          )
        }
      />
      <NamePromptSheet
        visible={editing.isOpen}
        title={t('What to buy')}
        initialValue={edited && lineText({ ...edited, name: t(dishName(edited.name)) })}
        maxLength={100}
        onClose={() => setEditing({ ...editing, isOpen: false })}
        onSubmit={rewrite}
      />
    </>
  );

  function amountOf({ quantity, unit }: ShoppingLine) {
    // One of something is what people take anyway.
    return quantity === 1 && !unit ? '' : t(amountPhrase(formatUnitAmount(quantity, unit, system)));
  }
}

/** A line as it would be typed. */
const lineText = ({ name, quantity, unit }: ShoppingLine) =>
  [quantity === 1 && !unit ? '' : formatUnitQty(quantity), unit, name].filter(Boolean).join(' ');

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingBottom: spacing.xl },
  summary: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 56 },
  left: { flex: 1 },
  aisle: { paddingTop: spacing.lg, paddingBottom: spacing.sm },
});
