import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import { type ChapterKey, WORKSPACES } from '#/components/aurora/auroraPages';
import { useAuroraShell } from '#/components/aurora/auroraShellContext';
import { GhostButton } from '#/components/aurora/GhostButton';
import { Image } from '#/components/image/Image';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { AuroraPage } from '../../kit/AuroraPage';
import { displayStyle } from '../type/displayType';
import { SlabButton } from '../type/SlabButton';
import { Band, type IntroBrick } from './Band';
import fuel from './pictures/fuel.webp';
import move from './pictures/move.webp';
import reach from './pictures/reach.webp';
import work from './pictures/work.webp';
import { StaggerLetter } from './StaggerLetter';

interface WelcomeIntroProps {
  onBegin: () => void;
  /** Null for somebody who is signed in already. */
  onSignIn: (() => void) | null;
}

const BRICKS: Record<ChapterKey, IntroBrick> = {
  work: { motion: 'drop', at: 260 },
  move: { motion: 'throw', at: 420 },
  fuel: { motion: 'rise', at: 620 },
  reach: { motion: 'grow', at: 860 },
};
const PICTURES = { work, move, fuel, reach };
const NAME = 'Corvanta';
const INK = '#0D0B18';
const GAP = 6;

/** The app's name, and what it is for, as a wall that builds itself. */
export function WelcomeIntro({ onBegin, onSignIn }: WelcomeIntroProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { screenWidth, screenHeight, reduceMotion } = useAuroraShell();
  const brickHeight = Math.round(clamp(screenHeight * 0.112, 58, 104));
  const wordSize = Math.round(Math.min(brickHeight * 0.78, screenWidth * 0.18));
  return (
    <AuroraPage>
      <View style={styles.page}>
        <View role="heading" aria-level={1} accessibilityLabel={NAME} style={styles.name}>
          {Array.from(NAME, (letter, index) => (
            <StaggerLetter
              key={index}
              letter={letter}
              index={index}
              size={46}
              color={colors.text}
              travel={40}
              reduceMotion={reduceMotion}
            />
          ))}
        </View>
        <Text variant="bodyLarge" color="textSecondary" style={styles.line}>
          {t('Your training, your runs, your food and your days. In one place.')}
        </Text>
        <View style={styles.wall}>
          {WORKSPACES.map(({ key, word, accent }) => (
            <Band
              key={key}
              brick={BRICKS[key]}
              width={screenWidth}
              height={screenHeight / 2}
              reduceMotion={reduceMotion}
              style={{ height: brickHeight }}
            >
              <View style={[styles.brick, { backgroundColor: accent, borderRadius: themeShape.radii.lg }]}>
                <Text role="none" style={displayStyle(wordSize, INK)}>
                  {t(word)}
                </Text>
                <Image source={PICTURES[key]} contentFit="contain" style={styles.picture} />
              </View>
            </Band>
          ))}
        </View>
        <View style={styles.crowd} />
        <SlabButton label={t('Get started')} colors={colors} radius={themeShape.radii.lg} onPress={onBegin} />
        <View style={styles.ways}>
          {onSignIn && <GhostButton label={t('I have an account')} onPress={onSignIn} />}
        </View>
      </View>
    </AuroraPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, width: '100%', maxWidth: 520, alignSelf: 'center' },
  name: { flexDirection: 'row', marginTop: spacing.lg },
  line: { marginTop: spacing.sm, marginBottom: spacing.xl },
  wall: { gap: GAP },
  brick: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.lg,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', right: spacing.sm, top: '-18%', height: '136%', aspectRatio: 1.1 },
  crowd: { flex: 1, minHeight: spacing.xl },
  ways: { minHeight: 44, marginTop: spacing.xs },
});
