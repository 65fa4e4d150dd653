import { RECIPE_DIETS } from '@corvanta/shared/src/food/meals/recipeDiets';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DietTagsProps {
  tags: readonly string[];
  onChange: (tags: string[]) => void;
}

/** The diets that a recipe suits. Tags that came with it stay to be chosen. */
export function DietTags({ tags, onChange }: DietTagsProps) {
  const { t } = useLocalization();
  const known = RECIPE_DIETS.map(({ source }) => source);
  const others = tags.filter((tag) => !known.includes(tag));
  const toggle = (tag: string) =>
    onChange(tags.includes(tag) ? tags.filter((one) => one !== tag) : [...tags, tag]);
  return (
    <View style={styles.field}>
      <Text variant="label" color="textSecondary">
        {t('Diets')}
      </Text>
      <View style={styles.tags}>
        {RECIPE_DIETS.map((diet) => (
          <Chip
            key={diet.source}
            label={t(diet)}
            active={tags.includes(diet.source)}
            onPress={() => toggle(diet.source)}
          />
        ))}
        {others.map((tag) => (
          <Chip key={tag} label={tag} active onPress={() => toggle(tag)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
