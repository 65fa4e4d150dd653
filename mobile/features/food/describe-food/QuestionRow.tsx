import { answerQuestion } from '@corvanta/shared/src/food/food-engine/answerQuestion';
import type { EditOp, ItemQuestion, RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface QuestionRowProps {
  question: ItemQuestion;
  item: RealizedItem;
  onEdit: (op: EditOp) => void;
}

const FEW = 6;

/** Something that would make an item surer, with its likely answers. */
export function QuestionRow({ question, item, onEdit }: QuestionRowProps) {
  const { t } = useLocalization();
  const { options, value, slot } = question;
  const shown =
    slot === 'restaurant-menu'
      ? options
      : options.filter((option, place) => place < FEW || option.value === value);
  return (
    <View>
      <Text variant="bodySmall" color="textSecondary">
        {t(question.prompt)}
      </Text>
      <View style={styles.chips}>
        <ChipScroll>
          {shown.map((option) => (
            <Chip
              key={option.value}
              label={t(option.label)}
              active={option.value === value}
              onPress={() => {
                const op = answerQuestion(question, [option.value], item);
                if (op) onEdit(op);
              }}
            />
          ))}
        </ChipScroll>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ chips: { marginHorizontal: -spacing.lg } });
