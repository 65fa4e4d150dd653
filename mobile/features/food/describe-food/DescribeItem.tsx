import { explodeEdit } from '@corvanta/shared/src/food-engine/explodeEdit';
import { canDescribe } from '@corvanta/shared/src/food-engine/isLoggable';
import type { EditOp, ItemSource, RealizedItem } from '@corvanta/shared/src/food-engine/types';
import { Image } from '#/components/image/Image';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { FoodIcon } from '../food-icons/FoodIcon';
import { AmountStepper } from './AmountStepper';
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
  onEdit,
  onPickSource,
}: DescribeItemProps) {
  const { t } = useLocalization();
  const { card } = useThemeColors();
  const energyUnit = useEnergyUnit();
  const [isOpen, setOpen] = useState(false);
  const { key, label, qty, nutrients, components, questions } = item;
  const isKnown = canDescribe(item);
  const parts = components.filter(({ hidden }) => !hidden);
  const kcal = nutrients.kcal === null ? null : Math.round(nutrients.kcal);
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <PressableOpacity
          accessibilityRole="button"
          accessibilityState={{ expanded: isOpen }}
          disabled={!isKnown}
          haptic="selection"
          onPress={() => setOpen(!isOpen)}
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
                size="sm"
                label={name}
                active={source.pick.split('#')[0] === slug}
                onPress={() => onPickSource(source.family, slug)}
              />
            ))}
          </ChipScroll>
        </View>
      )}
      {isOpen && (
        <View style={styles.parts}>
          {parts.map((part) => (
            <View key={part.key} style={styles.part}>
              <Text style={styles.partName} numberOfLines={1}>
                {part.name}
              </Text>
              <AmountStepper
                name={part.name}
                qty={part.qty}
                onChange={(next) => onEdit({ op: 'quantity', key: part.key, qty: next })}
              />
              <IconHitboxButton
                accessibilityLabel={t('Without {food}', { food: part.name })}
                onPress={() => onEdit({ op: 'remove', key: part.key })}
              >
                <Icon name="close" size={18} color="textSecondary" />
              </IconHitboxButton>
            </View>
          ))}
          <View style={styles.actions}>
            {parts.length > 1 && (
              <Chip
                size="sm"
                icon="git-branch-outline"
                label={t('Log the parts')}
                onPress={() => onEdit(explodeEdit(item))}
              />
            )}
            <Chip
              size="sm"
              icon="trash-outline"
              label={t('Remove')}
              onPress={() => onEdit({ op: 'remove', key })}
            />
          </View>
        </View>
      )}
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
    flexShrink: 1,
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
  parts: { gap: spacing.xs, paddingLeft: 56 },
  part: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  partName: { flex: 1 },
  actions: { flexDirection: 'row', gap: spacing.sm, paddingTop: spacing.xs },
});
