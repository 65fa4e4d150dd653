/*
 * Lays out the screen for writing a new recipe or editing a known one, inside the provider of the
 * app's own keyboard. The state lives in useRecipeForm: its draft fills the inputs, and each edit
 * goes back through change, changeRows or changePhotos, so the form keeps no copy of its own. Text
 * and numbers go back as a patch of one field, while rows and photos go back as functions of the
 * current list. Saving is open once canSaveRecipe accepts the draft, which needs a name, at least
 * one ingredient and an id on each photo. The two dialogs at the end show what the hook asks or
 * reports: leaving with unsaved changes, and a failed save.
 */
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { CorvantaKeyboard } from '#/components/amount-keyboard/CorvantaKeyboard';
import { CorvantaKeyboardProvider } from '#/components/amount-keyboard/CorvantaKeyboardProvider';
import { KeyboardSpacer } from '#/components/amount-keyboard/KeyboardSpacer';
import { useDismissKeyboardIfOpen } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useKeyboardAwareScroll } from '#/components/amount-keyboard/useKeyboardAwareScroll';
import { useLocalization } from '#/lib/localization/useLocalization';
import { NumField } from '../../custom-food/NumField';
import { DietTags } from '../DietTags';
import { IngredientRows } from '../IngredientRows';
import { PublicSwitch } from '../PublicSwitch';
import { canSaveRecipe } from './recipeDraft';
import { RecipePhotos } from './RecipePhotos';
import { useRecipeForm } from './useRecipeForm';

/** The form of a recipe, empty or filled from one that exists. */
export const RecipeForm = ({ recipe }: { recipe: Recipe | null }) => (
  <CorvantaKeyboardProvider>
    <Form recipe={recipe} />
    <CorvantaKeyboard />
  </CorvantaKeyboardProvider>
);

/**
 * A component of its own, so that its keyboard hooks run beneath the provider that RecipeForm puts
 * around it. Called in RecipeForm itself, they would run above that provider.
 */
function Form({ recipe }: { recipe: Recipe | null }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  // One ref for both the ScrollView and the keyboard hook, so that the hook acts on the very list
  // whose scrolling it is told of.
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const { onScroll } = useKeyboardAwareScroll(scroll);
  const closeKeyboard = useDismissKeyboardIfOpen();
  const { draft, change, changeRows, changePhotos, addIngredient, save, isSaving, leaving, alertProps } =
    useRecipeForm(recipe);
  // Props for a text input, bound to one field of the draft. The name is used both to read and to
  // write: field('cuisine') shows draft.cuisine, and typing "Thai" calls change({ cuisine: 'Thai'
  // }). Spread it before the other props of an input, as a later prop of the same name wins.
  const field = (name: 'name' | 'description' | 'sourceUrl' | 'cuisine') => ({
    value: draft[name],
    // The text goes in as typed, spaces included. Trimming waits until toRecipeBody, or a space at
    // the end of a word would vanish while typing.
    onChangeText: (text: string) => change({ [name]: text }),
    onFocus: closeKeyboard,
  });
  // The same for numbers, which also stay text in the draft so that a half-typed or empty field
  // can exist. They are read when the body is built: "45 min" becomes 45 minutes, empty minutes
  // become null, and servings that read as 0 become 1.
  const number = (name: 'servings' | 'prepMinutes' | 'cookMinutes') => ({
    value: draft[name],
    setValue: (text: string) => change({ [name]: text }),
    onFocus: closeKeyboard,
  });
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={recipe ? t('Edit recipe') : t('New recipe')} />
      <ScrollView
        ref={scroll}
        onScroll={onScroll}
        scrollEventThrottle={32}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        <RecipePhotos photos={draft.photos} onChange={changePhotos} />
        <FormInput {...field('name')} label={t('Name')} placeholder={t('Lemon chicken with rice')} />
        <Section title={t('Ingredients')} detail={t('For all servings together')}>
          <Card style={styles.ingredients}>
            <IngredientRows rows={draft.rows} onChange={changeRows} />
            <Button variant="secondary" icon="add" title={t('Add an ingredient')} onPress={addIngredient} />
          </Card>
        </Section>
        <View style={styles.numbers}>
          <NumField {...number('servings')} label={t('Servings')} />
          <NumField {...number('prepMinutes')} label={t('Preparing')} unit={t('min')} />
          <NumField {...number('cookMinutes')} label={t('Cooking')} unit={t('min')} />
        </View>
        <FormInput
          {...field('description')}
          label={t('Description')}
          placeholder={t('What makes it good?')}
          multiline
          maxLength={1000}
        />
        <FormInput {...field('cuisine')} label={t('Cuisine')} placeholder={t('Italian')} />
        <FormInput
          {...field('sourceUrl')}
          label={t('Where it comes from')}
          placeholder={t('A link')}
          keyboardType="url"
          autoCapitalize="none"
          maxLength={500}
        />
        <DietTags tags={draft.dietTags} onChange={(dietTags) => change({ dietTags })} />
        <PublicSwitch value={draft.isPublic} onChange={(isPublic) => change({ isPublic })} />
        <KeyboardSpacer />
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          icon="checkmark"
          title={t('Save')}
          disabled={!canSaveRecipe(draft)}
          loading={isSaving}
          onPress={save}
        />
      </BottomBar>
      <ConfirmDialog {...leaving} />
      <AlertDialog {...alertProps} />
    </View>
  );
}

/**
 * pageColumn is spread first, so that the paddings and the gap named after it win over its own.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing.xl, gap: spacing.lg },
  ingredients: { gap: spacing.sm },
  numbers: { flexDirection: 'row', gap: spacing.sm },
});
