import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import {
  eatingWindowLabel,
  eatingWindowOf,
  FASTING_PLANS,
} from '@corvanta/shared/src/nutrition/fastingPlans';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingRow } from '#/components/kit/SettingRow';
import { TimeWheelPicker } from '#/components/pickers/TimeWheelPicker';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FastingPlanCard } from '../../kit/FastingPlanCard';
import { SelectionCard } from '../../kit/SelectionCard';
import { planEndOf } from '../storeNutritionAnswers';
import type { StepContext } from './stepContext';

/** Whether a person fasts, and, once they do, how. */
export function FastingStep({ a, update, accent }: StepContext) {
  const { t } = useLocalization();
  const { text } = useThemeColors();
  const [isEndOpen, setEndOpen] = useState(false);
  const end = planEndOf(a);
  return (
    <View style={styles.step}>
      <View role="radiogroup" style={styles.step}>
        <SelectionCard
          glyph="sun"
          label={t('No, whenever I am hungry')}
          selected={a.wantsFasting === false}
          onPress={() => update({ wantsFasting: false })}
        />
        <SelectionCard
          glyph="crescent-moon"
          label={t('Yes, I want to fast')}
          selected={a.wantsFasting === true}
          onPress={() => update({ wantsFasting: true })}
        />
      </View>
      {a.wantsFasting && (
        <>
          <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
            <SettingRow
              label={t('Last meal')}
              value={formatMinuteClock(end)}
              open={isEndOpen}
              onToggle={() => setEndOpen(!isEndOpen)}
            >
              <TimeWheelPicker
                compact
                hours={Math.floor(end / 60)}
                minutes={end % 60}
                onHoursChange={(hour) => update({ planEatEndMinutes: hour * 60 + (end % 60) })}
                onMinutesChange={(minute) => update({ planEatEndMinutes: end - (end % 60) + minute })}
              />
            </SettingRow>
          </MenuSection>
          <View role="radiogroup" accessibilityLabel={t('Fasting plan')} style={styles.step}>
            {FASTING_PLANS.map(({ fast, nickname, blurb, badge }, index) => (
              <FastingPlanCard
                key={fast}
                fastHours={fast}
                eatHours={24 - fast}
                nickname={t(nickname)}
                blurb={t(blurb)}
                badge={badge && t(badge)}
                windowLabel={t(eatingWindowLabel(eatingWindowOf(fast, end)))}
                selected={a.fastingPlan === fast}
                index={index}
                onPress={() => update({ fastingPlan: fast })}
                accent={accent}
                fastAccent={colorWithOpacity(text, 0.16)}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: spacing.md } });
