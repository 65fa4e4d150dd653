import { canDescribe } from '@corvanta/shared/src/food/food-engine/isLoggable';
import { pickParts } from '@corvanta/shared/src/food/food-engine/look-ups/menuPhrase';
import type { EditOp, ItemSource, RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { Image } from '#/components/image/Image';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { FoodIcon } from '../food-icons/FoodIcon';
import { AmountStepper } from './AmountStepper';
import { DescribeParts } from './DescribeParts';
import { QuestionRow } from './QuestionRow';

interface DescribeItemProps {
  item: RealizedItem;
  source?: ItemSource | undefined;
  /** Why it isn't understood yet. */
  status?: string | null | undefined;
  /** Where its numbers come from. */
  note?: string | null | undefined;
  /** The picture of the restaurant that it comes from. */
  sign?: string | null | undefined;
  trailing?: ReactNode;
  /** Looks up again what nobody knew. */
  onLookUp?: (() => void) | undefined;
  onEdit: (op: EditOp) => void;
  onPickSource: (family: string, pick: string) => void;
}

/** One food of a described meal: what it is, how much of it, and what it is made of. */
export function DescribeItem({
  item,
  source,
  status,
  note,
  sign,
  trailing,
  onLookUp,
  onEdit,
  onPickSource,
}: DescribeItemProps) {
  const { t } = useLocalization();
  const { card } = useThemeColors();
  const energyUnit = useEnergyUnit();
  const [isOpen, setOpen] = useState(false);
  const { key, label, qty, nutrients, questions } = item;
  const isKnown = canDescribe(item);
  const kcal = nutrients.kcal === null ? null : wholeText(nutrients.kcal);
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <PressableOpacity
          accessibilityRole="button"
          {...(isKnown && { accessibilityState: { expanded: isOpen } })}
          disabled={!isKnown && !onLookUp}
          haptic="selection"
          onPress={() => (isKnown ? setOpen(!isOpen) : onLookUp?.())}
          style={styles.food}
        >
          <View>
            <FoodIcon name={label} size={44} />
            {sign ? (
              <Image
                aria-hidden
                source={sign}
                cachePolicy="memory-disk"
                style={[styles.sign, { borderColor: card }]}
              />
            ) : null}
          </View>
          <View style={styles.texts}>
            <Text variant="label" numberOfLines={2}>
              {label}
            </Text>
            <Text variant="bodySmall" color="textSecondary">
              {status ??
                (kcal === null
                  ? t('Calories unknown')
                  : t('{kcal} {unit} · {grams} g', {
                      kcal,
                      unit: energyUnit,
                      grams: Math.round(item.grams),
                    }))}
            </Text>
            {note ? (
              <Text variant="caption" color="textTertiary">
                {note}
              </Text>
            ) : null}
          </View>
        </PressableOpacity>
        {trailing ??
          (isKnown && (
            <AmountStepper
              name={label}
              qty={qty}
              onChange={(next) => onEdit({ op: 'quantity', key, qty: next })}
            />
          ))}
      </View>
      {questions.map((question) => (
        <QuestionRow key={question.id} question={question} item={item} onEdit={onEdit} />
      ))}
      {source && source.restaurants.length > 0 && (
        <View style={styles.chips}>
          <ChipScroll>
            {[{ slug: 'home', name: t('Home-made') }, ...source.restaurants].map(({ slug, name }) => (
              <Chip
                key={slug}
                label={name}
                active={pickParts(source.pick).slug === slug}
                onPress={() => onPickSource(source.family, slug)}
              />
            ))}
          </ChipScroll>
        </View>
      )}
      {isOpen && source?.dishes && source.dishes.length > 1 && (
        <View>
          <Text variant="bodySmall" color="textSecondary">
            {t('Which one was it?')}
          </Text>
          <View style={styles.chips}>
            <ChipScroll>
              {source.dishes.map(({ id, name }) => (
                <Chip
                  key={id}
                  label={name}
                  active={id === source.dish}
                  onPress={() => onPickSource(source.family, `${pickParts(source.pick).slug}#${id}`)}
                />
              ))}
            </ChipScroll>
          </View>
        </View>
      )}
      {isOpen && isKnown && <DescribeParts item={item} onEdit={onEdit} />}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: spacing.sm, paddingVertical: spacing.sm },
  // On a narrow phone the amount goes below a long name.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.sm,
  },
  food: {
    flexGrow: 1,
    flexBasis: 150,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
  },
  sign: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 22,
    height: 22,
    borderRadius: 7,
    borderWidth: 2,
  },
  texts: { flex: 1, gap: 2 },
  chips: { marginHorizontal: -spacing.lg },
});
