import { refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { KeyboardSpacer } from '#/components/amount-keyboard/KeyboardSpacer';
import { useDismissKeyboardIfOpen } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useKeyboardAwareScroll } from '#/components/amount-keyboard/useKeyboardAwareScroll';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RefusedLine } from '../../eater/RefusedLine';
import { useEater } from '../../eater/useEater';
import { IngredientRows } from '../../recipe-builder/IngredientRows';
import { PublicSwitch } from '../../recipe-builder/PublicSwitch';
import { useIngredientSearch } from '../../recipe-builder/useIngredientSearch';
import type { ReviewedRecipe } from '../toRecipeBody';
import type { useRecipeMaker } from '../useRecipeMaker';
import { DishPictures } from './DishPictures';
import { StepRows } from './StepRows';

interface RecipeReviewProps {
  review: ReviewedRecipe;
  maker: ReturnType<typeof useRecipeMaker>;
  onAgain: () => void;
  onSave: () => unknown;
}

/** The recipe that was written, to be corrected before it is kept. */
export function RecipeReview({ review, maker, onAgain, onSave }: RecipeReviewProps) {
  const { t } = useLocalization();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const { onScroll } = useKeyboardAwareScroll(scroll);
  const onFocus = useDismissKeyboardIfOpen();
  const eater = useEater();
  const { changeReview } = maker;
  const addIngredient = useIngredientSearch((row) => changeReview(({ rows }) => ({ rows: [...rows, row] })));
  const change = (part: Partial<ReviewedRecipe>) => changeReview(() => part);
  return (
    <>
      <ScrollView
        ref={scroll}
        onScroll={onScroll}
        scrollEventThrottle={32}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        <DishPictures maker={maker} />
        <FormInput
          label={t('Name')}
          value={review.name}
          onChangeText={(name) => change({ name })}
          onFocus={onFocus}
        />
        <FormInput
          label={t('Description')}
          value={review.description}
          onChangeText={(description) => change({ description })}
          onFocus={onFocus}
          multiline
          numberOfLines={2}
          maxLength={1000}
        />
        <View style={styles.servings}>
          <Text variant="bodyLarge">{t('Servings')}</Text>
          <NumberStepper
            accessibilityLabel={t('Servings')}
            value={review.servings}
            min={1}
            max={50}
            onChange={(servings) => change({ servings })}
          />
        </View>
        <Section title={t('Ingredients')} detail={t('For all servings together')}>
          <Card style={styles.ingredients}>
            <RefusedLine
              refused={refusedIn({ name: '', madeOf: review.rows.map(({ name }) => name) }, eater)}
            />
            <IngredientRows
              rows={review.rows}
              onChange={(toNext) => changeReview(({ rows }) => ({ rows: toNext(rows) }))}
            />
            <Button variant="secondary" icon="add" title={t('Add an ingredient')} onPress={addIngredient} />
          </Card>
        </Section>
        <Section title={t('Steps')}>
          <StepRows steps={review.steps} onChange={(steps) => change({ steps })} onFocus={onFocus} />
        </Section>
        <PublicSwitch value={review.isPublic} onChange={(isPublic) => change({ isPublic })} />
        <KeyboardSpacer />
      </ScrollView>
      <BottomBar row>
        <Button variant="secondary" size="lg" icon="refresh" title={t('Again')} onPress={onAgain} />
        <Button
          size="lg"
          flex={1}
          icon="checkmark"
          title={t('Save')}
          loading={maker.isSaving}
          onPress={onSave}
        />
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing.xl, gap: spacing.lg },
  ingredients: { gap: spacing.sm },
  servings: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
