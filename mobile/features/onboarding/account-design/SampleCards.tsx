import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { withAlpha } from '#/components/aurora/auroraColors';
import { Image } from '#/components/image/Image';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FloatingCard } from '../cards/FloatingCard';
import { MacroBar } from '../cards/MacroBar';
import { SetPill } from '../cards/SetPill';
import { useCardMetrics } from '../cards/useCardMetrics';
import { useSurface } from '../cards/useSurface';
import bowl from './pictures/bowl.webp';
import lift from './pictures/lift.webp';

const WEIGHT = '100 kg';
const SETS = [600, 900, 1200, 1500];

/** What an account will keep, for somebody who has answered nothing. */
export function SampleCards({ reduceMotion }: { reduceMotion: boolean }) {
  const { t } = useLocalization();
  const { text } = useThemeColors();
  const { gap } = useCardMetrics();
  return (
    <View aria-hidden style={{ gap }}>
      <FloatingCard index={0} reduceMotion={reduceMotion}>
        <SampleCard picture={lift} title={t('Deadlift')}>
          <Text variant="number">{WEIGHT}</Text>
          <View style={styles.sets}>
            {SETS.map((delay) => (
              <SetPill key={delay} track={withAlpha(text, 0.12)} delay={delay} reduceMotion={reduceMotion} />
            ))}
          </View>
        </SampleCard>
      </FloatingCard>
      <FloatingCard index={1} reduceMotion={reduceMotion}>
        <SampleCard picture={bowl} title={t('Salmon bowl')}>
          <MacroBar grams={38} color={MACRO_COLORS.protein} label={t('Protein')} />
          <MacroBar grams={61} color={MACRO_COLORS.carbs} label={t('Carbs')} />
          <MacroBar grams={22} color={MACRO_COLORS.fat} label={t('Fat')} />
        </SampleCard>
      </FloatingCard>
    </View>
  );
}

interface SampleCardProps {
  picture: number;
  title: string;
  children: ReactNode;
}

function SampleCard({ picture, title, children }: SampleCardProps) {
  const surface = useSurface();
  const { cardHeight, band, figureShown, figureWidth, figureHeight } = useCardMetrics();
  return (
    <View style={[surface, styles.card, { height: cardHeight }]}>
      <View style={styles.words}>
        <Text variant="label" color="textSecondary">
          {title}
        </Text>
        {children}
      </View>
      <View style={[styles.band, { width: band }]}>
        <Image
          source={picture}
          contentFit="contain"
          style={{ width: figureWidth, height: figureHeight, marginRight: figureShown - figureWidth }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.lg },
  words: { flex: 1, gap: spacing.xs },
  sets: { flexDirection: 'row', gap: 3 },
  band: { alignItems: 'flex-end' },
});
