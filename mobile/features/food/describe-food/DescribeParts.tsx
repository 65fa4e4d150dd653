import {
  furtherChoices,
  type ItemChoice,
  kindChoice,
  partChoice,
  sizeChoice,
} from '@corvanta/shared/src/food/food-engine/choicesOf';
import { explodeEdit } from '@corvanta/shared/src/food/food-engine/explodeEdit';
import type { EditOp, RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getFoodEngine } from '../food-look-ups/getFoodEngine';
import { AmountStepper } from './AmountStepper';
import { ControlChip } from './ControlChip';
import { QuestionRow } from './QuestionRow';

interface DescribePartsProps {
  item: RealizedItem;
  onEdit: (op: EditOp) => void;
}

/** What a described food is made of. Each part, and the size, can be another one; a dish can have more. */
export function DescribeParts({ item, onEdit }: DescribePartsProps) {
  const { t } = useLocalization();
  const { ontology } = getFoodEngine();
  const [openId, setOpenId] = useState<string>();
  const { key, components } = item;
  const parts = components.filter(({ hidden }) => !hidden);
  const own = [sizeChoice(item, ontology), kindChoice(item, ontology)].filter(
    (choice) => choice !== undefined,
  );
  const further = furtherChoices(item, ontology);

  const isOpen = ({ question }: ItemChoice) => question.id === openId;
  const toggle = (choice: ItemChoice) => setOpenId(isOpen(choice) ? undefined : choice.question.id);
  const choose = (op: EditOp) => {
    setOpenId(undefined);
    onEdit(op);
  };

  return (
    <View style={styles.parts}>
      {own.length > 0 && (
        <View style={styles.chips}>
          {own.map((choice) => (
            <ControlChip
              key={choice.question.id}
              label={t(choice.label)}
              expanded={isOpen(choice)}
              onPress={() => toggle(choice)}
            />
          ))}
        </View>
      )}
      {own.filter(isOpen).map(({ question }) => (
        <QuestionRow key={question.id} question={question} item={item} onEdit={choose} />
      ))}
      {parts.map((part) => {
        const choice = partChoice(item, part, ontology);
        return (
          <View key={part.key}>
            <View style={styles.part}>
              <View style={styles.name}>
                <ControlChip
                  food
                  label={part.name}
                  expanded={isOpen(choice)}
                  onPress={() => toggle(choice)}
                />
              </View>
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
            {isOpen(choice) && <QuestionRow question={choice.question} item={part} onEdit={choose} />}
          </View>
        );
      })}
      {further.length > 0 && (
        <View style={styles.chips}>
          {further.map((choice) => (
            <ControlChip
              key={choice.question.id}
              add
              quiet
              label={t(choice.label)}
              a11y={t('Add {food}', { food: t(choice.label) })}
              expanded={isOpen(choice)}
              onPress={() => toggle(choice)}
            />
          ))}
        </View>
      )}
      {further.filter(isOpen).map(({ question, slot }) => (
        <QuestionRow
          key={question.id}
          question={question}
          item={item}
          onEdit={(op) => op.op === 'food' && choose({ op: 'add', key, slot, food: op.food })}
        />
      ))}
      <View style={styles.chips}>
        {parts.length > 1 && (
          <Chip
            icon="git-branch-outline"
            label={t('Log the parts')}
            onPress={() => onEdit(explodeEdit(item))}
          />
        )}
        <Chip icon="trash-outline" label={t('Remove')} onPress={() => onEdit({ op: 'remove', key })} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: spacing.sm },
  part: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  name: { flex: 1, flexDirection: 'row' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
