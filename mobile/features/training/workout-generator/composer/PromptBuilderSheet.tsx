/*
 * Lets somebody put a workout description together from lists, switches and a stepper. All choices
 * live in one options object; the controls write to it through change and are drawn from it again.
 * The button at the bottom turns that object into text with buildWorkoutGeneratorPrompt, hands the
 * text to onBuilt and closes the sheet. Nothing is sent from here: what happens to the text is up
 * to the parent.
 */
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import {
  buildWorkoutGeneratorPrompt,
  DIFFICULTY_LEVELS,
  EQUIPMENT_TYPES,
  type GeneratorOption,
  type GeneratorPromptOptions,
  WARMUP_TYPES,
  WORKOUT_TYPES,
} from '@corvanta/shared/src/training/generation/generatorPrompt';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PickerOptionRow } from './PickerOptionRow';

interface PromptBuilderSheetProps {
  visible: boolean;
  /**
   * Called when the sheet itself asks to close, and also after onBuilt. The parent has to set
   * visible to false in it.
   */
  onClose: () => void;
  /**
   * Gets the finished text, just before onClose is called. Closing the sheet in another way does
   * not call it.
   */
  onBuilt: (prompt: string) => void;
}

/**
 * The choices at the start. warmupType has a value although the warm-up is off, so that its list
 * already has a selected row when the switch is turned on.
 */
const USUAL: GeneratorPromptOptions = {
  workoutType: 'full',
  difficulty: 'intermediate',
  equipment: 'full',
  includeWarmup: false,
  warmupType: 'recommended',
  includeCooldown: false,
  customPrompt: '',
  minSets: 3,
};

/**
 * The options that are picked from a list. Narrowing the names to these lets options[name] be
 * compared with the value of a row.
 */
type ListName = 'workoutType' | 'difficulty' | 'equipment' | 'warmupType';

/**
 * The lists that are shown in any case, in the order of the page. The titles stay phrases here and
 * are translated while drawing, because t exists only inside a component.
 */
const LISTS: readonly { name: ListName; title: Phrase; options: readonly GeneratorOption[] }[] = [
  { name: 'workoutType', title: phrase('What to train'), options: WORKOUT_TYPES },
  { name: 'difficulty', title: phrase('Level'), options: DIFFICULTY_LEVELS },
  { name: 'equipment', title: phrase('Equipment'), options: EQUIPMENT_TYPES },
];

/** Writes the description for those who would rather choose. */
export function PromptBuilderSheet({ visible, onClose, onBuilt }: PromptBuilderSheetProps) {
  const { t } = useLocalization();
  // Held here and not inside the sheet's content, so the choices outlast closing and opening for
  // as long as this component stays mounted.
  const [options, setOptions] = useState(USUAL);
  // Merges into the newest state and not into the options of this render, so two changes before
  // the next render both count. For example, change({ minSets: 4 }) leaves the other choices as
  // they are.
  const change = (choice: Partial<GeneratorPromptOptions>) => setOptions((now) => ({ ...now, ...choice }));
  // The warm-up list joins as the fourth while its switch is on. Turning the switch off hides the
  // list but keeps warmupType, so the earlier choice is back when it is turned on again.
  const lists = options.includeWarmup
    ? [...LISTS, { name: 'warmupType' as const, title: phrase('Warm-up'), options: WARMUP_TYPES }]
    : LISTS;
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Choices')} deferContent keyboardAvoiding>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        {lists.map(({ name, title, options: items }) => (
          <View key={name} accessibilityRole="radiogroup" accessibilityLabel={t(title)}>
            <SectionLabel role="heading" style={styles.title}>
              {t(title)}
            </SectionLabel>
            {items.map((item) => (
              <PickerOptionRow
                key={item.value}
                item={item}
                selected={options[name] === item.value}
                onSelect={(value) => change({ [name]: value })}
              />
            ))}
          </View>
        ))}
        <View>
          <SettingsSwitchRow
            title={t('Warm-up')}
            value={options.includeWarmup}
            onValueChange={(includeWarmup) => change({ includeWarmup })}
            paddingHorizontal={0}
          />
          <SettingsSwitchRow
            title={t('Cool-down')}
            value={options.includeCooldown}
            onValueChange={(includeCooldown) => change({ includeCooldown })}
            paddingHorizontal={0}
          />
        </View>
        <View style={styles.sets}>
          <Text variant="bodyLarge">{t('Sets of each exercise')}</Text>
          <NumberStepper
            accessibilityLabel={t('Sets of each exercise')}
            value={options.minSets}
            min={1}
            max={8}
            onChange={(minSets) => change({ minSets })}
          />
        </View>
        <FormInput
          label={t('Anything else?')}
          value={options.customPrompt}
          onChangeText={(customPrompt) => change({ customPrompt })}
          maxLength={1000}
        />
      </ScrollView>
      <View style={styles.done}>
        <Button
          title={t('Write it')}
          onPress={() => {
            // The text must be handed over as a whole: the parent gets neither the options nor
            // later changes to them.
            onBuilt(buildWorkoutGeneratorPrompt(options));
            onClose();
          }}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  title: { paddingBottom: spacing.xs },
  sets: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  done: { padding: spacing.lg },
});
