import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import {
  eatingWindowLabel,
  eatingWindowOf,
  FASTING_PLANS,
} from '@corvanta/shared/src/food/nutrition/fasting/fastingPlans';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FastingArcDial } from '../../kit/FastingArcDial';
import { FastingPlanCard } from '../../kit/FastingPlanCard';
import { SelectionCard } from '../../kit/SelectionCard';
import { planEndOf } from '../storeNutritionAnswers';
import type { StepContext } from './stepContext';

const DIAL_SIZE = 240;

/** Whether a person fasts, and, once they do, how. */
export function FastingStep({ a, update, accent }: StepContext) {
  const { t } = useLocalization();
  const { text } = useThemeColors();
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
          <FastingArcDial
            draggable
            size={DIAL_SIZE}
            accessibilityLabel={t('Last meal')}
            anchorMinutes={end}
            onAnchorChange={(planEatEndMinutes) => update({ planEatEndMinutes })}
            eatHours={24 - a.fastingPlan}
            accent={accent}
            fastAccent={colorWithOpacity(text, 0.16)}
          />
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
