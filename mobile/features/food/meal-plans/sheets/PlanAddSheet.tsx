import type { PlannedNutrients } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';

interface QuickAddValues {
  title: string;
  macros: PlannedNutrients;
}

interface PlanAddSheetProps {
  visible: boolean;
  accent: string;
  mealName: string;
  onClose: () => void;
  onChoose: (kind: 'recipe' | 'food') => void;
  onAddQuickAdd: (values: QuickAddValues) => void;
  onAddNote: (text: string) => void;
}

type Page = 'menu' | 'quickAdd' | 'note';

/** What can be put into a planned meal. */
export function PlanAddSheet({
  mealName,
  accent,
  onChoose,
  onAddQuickAdd,
  onAddNote,
  ...sheet
}: PlanAddSheetProps) {
  const { t } = useLocalization();
  const [page, setPage] = useState<Page>('menu');
  const [wasVisible, setWasVisible] = useState(sheet.visible);
  if (wasVisible !== sheet.visible) {
    setWasVisible(sheet.visible);
    if (sheet.visible) setPage('menu');
  }
  const titles = {
    menu: t('Add to {meal}', { meal: mealName.toLowerCase() }),
    quickAdd: t('Quick add'),
    note: t('Add a note'),
  };
  const back = () => setPage('menu');
  return (
    <BottomSheet {...sheet} title={titles[page]} maxHeight={0.7} keyboardAvoiding>
      <View style={styles.content}>
        {page === 'menu' && (
          <>
            <Choice
              icon="restaurant-outline"
              accent={accent}
              title={t('Recipe')}
              subtitle={t('From your recipes or the ones you follow')}
              onPress={() => onChoose('recipe')}
            />
            <Choice
              icon="nutrition-outline"
              accent={accent}
              title={t('Food')}
              subtitle={t('Search the food catalog or scan a barcode')}
              onPress={() => onChoose('food')}
            />
            <Choice
              icon="flash-outline"
              accent={accent}
              title={t('Quick add')}
              subtitle={t('Just the calories and macros, no food behind it')}
              onPress={() => setPage('quickAdd')}
            />
            <Choice
              icon="chatbox-ellipses-outline"
              accent={accent}
              title={t('Note')}
              subtitle={t('A reminder that counts for nothing, like a fast')}
              onPress={() => setPage('note')}
            />
          </>
        )}
        {page === 'quickAdd' && <QuickAddForm onBack={back} onAdd={onAddQuickAdd} />}
        {page === 'note' && <NoteForm onBack={back} onAdd={onAddNote} />}
      </View>
    </BottomSheet>
  );
}

interface ChoiceProps {
  icon: IconName;
  accent: string;
  title: string;
  subtitle: string;
  onPress: () => void;
}

const Choice = ({ icon, accent, title, subtitle, onPress }: ChoiceProps) => (
  <PressableOpacity
    accessibilityLabel={title}
    accessibilityHint={subtitle}
    haptic="selection"
    onPress={onPress}
    style={styles.choice}
  >
    <Icon name={icon} size={22} color={accent} />
    <View style={styles.texts}>
      <Text variant="label">{title}</Text>
      <Text variant="bodySmall" color="textTertiary">
        {subtitle}
      </Text>
    </View>
    <Icon name="chevron-forward" size={18} color="textTertiary" />
  </PressableOpacity>
);

const NO_NOTE = { text: '' };

function NoteForm({ onBack, onAdd }: { onBack: () => void; onAdd: (text: string) => void }) {
  const { t } = useLocalization();
  const { fields, change, forget } = useDraft('planNote', NO_NOTE);
  const { text } = fields;
  const add = () => {
    onAdd(text.trim());
    forget();
  };
  return (
    <>
      <FormInput
        label={t('Note')}
        placeholder={t('Fasting until 12')}
        value={text}
        onChangeText={(typed) => change({ text: typed })}
        maxLength={200}
        autoFocus
        multiline
      />
      <FormButtons onBack={onBack} isReady={text.trim() !== ''} onAdd={add} />
    </>
  );
}

const NO_ENTRY = { title: '', kcal: '', protein: '', carbs: '', fat: '' };

function QuickAddForm({ onBack, onAdd }: { onBack: () => void; onAdd: (values: QuickAddValues) => void }) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const { fields, change, forget } = useDraft('planQuickAdd', NO_ENTRY);
  const { title, kcal, protein, carbs, fat } = fields;
  const field = (name: keyof typeof fields) => ({
    value: fields[name],
    onChange: (text: string) => change({ [name]: text }),
  });
  const add = () => {
    onAdd({
      title: title.trim() || t('Quick add'),
      macros: {
        kcal: readAmount(kcal, { isWhole: true }) ?? 0,
        proteinG: readAmount(protein) ?? 0,
        carbG: readAmount(carbs) ?? 0,
        fatG: readAmount(fat) ?? 0,
      },
    });
    forget();
  };
  return (
    <>
      <FormInput
        label={t('Name')}
        placeholder={t('Quick add')}
        value={title}
        onChangeText={(typed) => change({ title: typed })}
      />
      <View style={styles.fields}>
        <Amount label={energyUnit} {...field('kcal')} isFirst />
        <Amount label={t('Protein')} {...field('protein')} />
        <Amount label={t('Carbs')} {...field('carbs')} />
        <Amount label={t('Fat')} {...field('fat')} />
      </View>
      <FormButtons onBack={onBack} isReady={(readAmount(kcal, { isWhole: true }) ?? 0) > 0} onAdd={add} />
    </>
  );
}

interface AmountProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
  isFirst?: boolean;
}

const Amount = ({ label, value, onChange, isFirst = false }: AmountProps) => (
  <View style={styles.flex}>
    <FormInput
      label={label}
      placeholder="0"
      value={value}
      onChangeText={onChange}
      keyboardType="decimal-pad"
      maxLength={6}
      autoFocus={isFirst}
    />
  </View>
);

interface FormButtonsProps {
  isReady: boolean;
  onBack: () => void;
  onAdd: () => void;
}

function FormButtons({ isReady, onBack, onAdd }: FormButtonsProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.buttons}>
      <Button flex={1} variant="secondary" title={t('Back')} onPress={onBack} />
      <Button flex={1} title={t('Add')} disabled={!isReady} onPress={onAdd} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 56 },
  texts: { flex: 1 },
  fields: { flexDirection: 'row', gap: spacing.sm },
  flex: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 10 },
});
