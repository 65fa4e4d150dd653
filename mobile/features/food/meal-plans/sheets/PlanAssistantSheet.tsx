import {
  buildMealPlanRequest,
  DIET_CHOICES,
  LENGTH_CHOICES,
  TIME_CHOICES,
} from '@corvanta/shared/src/meal-plans/buildMealPlanRequest';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { MealPlanDocument } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import { guidanceFromEatPlaces } from '@corvanta/shared/src/nutrition/dietaryAnswers';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ZivGeneratingState } from '#/components/ziv/ZivGeneratingState';
import { ZivMark } from '#/components/ziv/ZivMark';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useMealPlannerDefaults } from '../../dietary-profile/useMealPlannerDefaults';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { UnknownFoodsLine } from '../../eater/UnknownFoodsLine';
import { useEater } from '../../eater/useEater';
import { useOwnTargets } from '../records/useOwnTargets';

interface PlanAssistantSheetProps {
  visible: boolean;
  accent: string;
  /** The open plan, which can be changed. */
  plan: MealPlanDocument | null;
  isWorking: boolean;
  onClose: () => void;
  onAsk: (request: string, changed?: MealPlanDocument) => unknown;
}

type Mode = 'build' | 'change';

const PROGRESS = {
  build: [
    phrase('Reading your targets'),
    phrase('Finding real recipes'),
    phrase('Checking the macros'),
    phrase('Balancing the week'),
    phrase('Keeping breakfast interesting'),
    phrase('Counting the protein'),
    phrase('Spreading out the leftovers'),
    phrase('Sanity checking portions'),
    phrase('Filling the shopping list'),
    phrase('Polishing the details'),
  ],
  change: [
    phrase('Reading your plan'),
    phrase('Working out what to keep'),
    phrase('Finding a better fit'),
    phrase('Checking the macros still land'),
    phrase('Swapping the days over'),
    phrase('Polishing the details'),
  ],
};

/** Has a plan made or changed by wishes. */
export function PlanAssistantSheet({ plan, isWorking, onAsk, accent, ...sheet }: PlanAssistantSheetProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const { data: usual } = useMealPlannerDefaults();
  const ownTargets = useOwnTargets();
  const eater = useEater();
  const [chosenMode, setMode] = useState<Mode>('build');
  const [days, setDays] = useState(7);
  const [diets, setDiets] = useState<readonly string[]>([]);
  const [time, setTime] = useState('any');
  const [kcal, setKcal] = useState<number | null>(null);
  const [notes, setNotes] = useState('');
  const mode = plan ? chosenMode : 'build';
  const ask = () => {
    const request = buildMealPlanRequest({
      mode,
      notes,
      diets,
      days,
      kcal,
      maxMinutes: Number(time) || null,
      mealsPerDay: usual?.mealsPerDay ?? null,
      guidance: guidanceFromEatPlaces(usual?.eatPlaces ?? []),
    });
    return onAsk(request, mode === 'change' && plan ? plan : undefined);
  };
  const toggleDiet = (key: string) =>
    setDiets(diets.includes(key) ? diets.filter((one) => one !== key) : [...diets, key]);

  return (
    <BottomSheet
      {...sheet}
      title={isWorking ? undefined : t('Ask Ziv')}
      headerRight={isWorking ? undefined : <ZivMark size={32} />}
      keyboardAvoiding
    >
      {isWorking ? (
        <View style={styles.working}>
          <ZivGeneratingState kind="meals" messages={PROGRESS[mode]} />
        </View>
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {plan && (
            <SegmentedControl
              items={[
                { value: 'build', label: t('A new plan') },
                { value: 'change', label: t('Change this one') },
              ]}
              value={mode}
              onChange={(value) => setMode(value === 'change' ? 'change' : 'build')}
            />
          )}
          {mode === 'build' && (
            <>
              <Choices title={t('How long?')}>
                {LENGTH_CHOICES.map((length) => (
                  <Chip
                    key={length}
                    label={t('{count} days', { count: length })}
                    active={days === length}
                    accent={accent}
                    onPress={() => setDays(length)}
                  />
                ))}
              </Choices>
              <Choices title={t('Diet')}>
                {DIET_CHOICES.map(({ key, label }) => (
                  <Chip
                    key={key}
                    label={t(label)}
                    active={diets.includes(key)}
                    accent={accent}
                    onPress={() => toggleDiet(key)}
                  />
                ))}
              </Choices>
              <Choices title={t('Time to cook')}>
                {TIME_CHOICES.map(({ key, label }) => (
                  <Chip
                    key={key}
                    label={t(label)}
                    active={time === key}
                    accent={accent}
                    onPress={() => setTime(key)}
                  />
                ))}
              </Choices>
              <SettingsSwitchRow
                title={t('Use my daily target')}
                description={t('{kcal} {unit} a day', {
                  kcal: ownTargets.kcal.toLocaleString(),
                  unit: energyUnit,
                })}
                value={kcal === null}
                onValueChange={(isOwn) => setKcal(isOwn ? null : ownTargets.kcal)}
                paddingHorizontal={0}
                paddingVertical={0}
              />
              {kcal !== null && (
                <NumberStepper
                  accessibilityLabel={t('Calories a day')}
                  value={kcal}
                  min={1000}
                  max={6000}
                  step={50}
                  format={(value) => t('{kcal} {unit}', { kcal: value.toLocaleString(), unit: energyUnit })}
                  onChange={setKcal}
                />
              )}
            </>
          )}
          <FormInput
            label={mode === 'change' ? t('What should change?') : t('Anything else?')}
            value={notes}
            onChangeText={setNotes}
            placeholder={
              mode === 'change' ? t('Quicker dishes, and nothing with mushrooms') : t('Soup on Mondays')
            }
            multiline
            maxLength={500}
          />
          <UnknownFoodsLine avoided={eater?.avoidFoods ?? []} />
          <Button
            size="lg"
            icon="sparkles-outline"
            title={mode === 'change' ? t('Change my plan') : t('Make my plan')}
            onPress={ask}
          />
        </ScrollView>
      )}
    </BottomSheet>
  );
}

const Choices = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Text variant="label">{title}</Text>
    <View style={styles.chips}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  working: { paddingVertical: spacing.xl },
  group: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
