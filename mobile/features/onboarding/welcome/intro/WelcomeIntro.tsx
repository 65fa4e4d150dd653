import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Chapter, type ChapterKey, WORKSPACES } from '#/components/aurora/auroraPages';
import { useAuroraShell } from '#/components/aurora/auroraShellContext';
import { GhostButton } from '#/components/aurora/GhostButton';
import { Image } from '#/components/image/Image';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { takeEarlyVisit } from '#/platform/splash/pageGreeting';
import { readAs } from '#/platform/accessibility/readAs';
import { coachIntakeRequest } from '../../draft/coachIntakeRequest';
import { AuroraPage } from '../../kit/AuroraPage';
import { WelcomeFaces } from '../faces/WelcomeFaces';
import { displayStyle } from '../type/displayType';
import { SlabButton } from '../type/SlabButton';
import { useWelcomeMemberCount } from '../welcomeFaces';
import { WIDE_WELCOME } from '../wideWelcome';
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
/** A few would look lonely. */
const MANY = 10;

/** The app's name, and what it is for, as a wall that builds itself. */
export function WelcomeIntro({ onBegin, onSignIn }: WelcomeIntroProps) {
  const { t } = useLocalization();
  const { screenWidth, screenHeight, ...shell } = useAuroraShell();
  const [{ isGreeted, choice }] = useState(takeEarlyVisit);
  const reduceMotion = shell.reduceMotion || isGreeted;
  const people = useWelcomeMemberCount();
  const { request, isComing } = coachIntakeRequest.use();
  const isInvited = request !== null || isComing;
  const isWide = screenWidth >= WIDE_WELCOME;
  useEffect(() => {
    const onEarlyPress = choice === 'begin' ? onBegin : choice && onSignIn;
    // The browser must know this page first, or there is no way back to it.
    const timer = onEarlyPress && setTimeout(onEarlyPress);
    return () => clearTimeout(timer ?? undefined);
    // eslint-disable-next-line react/exhaustive-deps -- once, for what was pressed before
  }, []);
  const brickHeight = Math.round(clamp(screenHeight * 0.108, 58, 100));
  const words = WORKSPACES.map(({ word }) => t(word));
  const letters = Math.max(...words.map(({ length }) => length));
  return (
    <AuroraPage wide>
      <View style={[styles.page, isWide ? styles.beside : styles.column]}>
        <View style={isWide && styles.half}>
          <IntroName size={isWide ? 84 : 46} reduceMotion={reduceMotion} />
          <Text variant={isWide ? 'h3' : 'bodyLarge'} role="none" color="textSecondary" style={styles.line}>
            {isInvited
              ? t('A few questions first. Then comes your coach’s invitation.')
              : t('Your training, your runs, your food and your days. In one place.')}
          </Text>
          {isWide && <Actions onBegin={onBegin} onSignIn={onSignIn} />}
        </View>
        <View style={isWide ? styles.half : styles.rest}>
          <View style={styles.wall}>
            {WORKSPACES.map((workspace) => (
              <Band
                key={workspace.key}
                brick={BRICKS[workspace.key]}
                width={screenWidth}
                height={screenHeight / 2}
                reduceMotion={reduceMotion}
                style={{ height: brickHeight }}
              >
                <BrickFace
                  workspace={workspace}
                  wordSize={Math.round(Math.min(brickHeight * 0.78, (screenWidth * 0.9) / letters))}
                />
              </Band>
            ))}
          </View>
          <View style={isWide ? styles.crowdBeside : styles.rest}>
            <WelcomeFaces reduceMotion={reduceMotion} />
          </View>
          {people !== null && people >= MANY && (
            <Text variant="labelSmall" color="textSecondary" align="center" style={styles.people}>
              {t('{count} people are here already', { count: people })}
            </Text>
          )}
        </View>
        {!isWide && <Actions onBegin={onBegin} onSignIn={onSignIn} />}
      </View>
    </AuroraPage>
  );
}

/** One word for screen readers, however many letters move. */
function IntroName({ size, reduceMotion }: { size: number; reduceMotion: boolean }) {
  const { text } = useThemeColors();
  return (
    <View {...readAs(NAME)} role="heading" aria-level={1} style={styles.name}>
      {Array.from(NAME, (letter, index) => (
        <StaggerLetter
          key={index}
          letter={letter}
          index={index}
          size={size}
          color={text}
          travel={size * 0.9}
          reduceMotion={reduceMotion}
        />
      ))}
    </View>
  );
}

function BrickFace({ workspace, wordSize }: { workspace: Chapter; wordSize: number }) {
  const { t } = useLocalization();
  const { key, word, accent } = workspace;
  const { radii } = useThemeShape();
  return (
    <View style={[styles.brick, { backgroundColor: accent, borderRadius: radii.lg }]}>
      <Text role="none" style={displayStyle(wordSize, INK)}>
        {t(word)}
      </Text>
      <Image source={PICTURES[key]} contentFit="contain" style={styles.picture} />
    </View>
  );
}

function Actions({ onBegin, onSignIn }: WelcomeIntroProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { radii } = useThemeShape();
  return (
    <View>
      <SlabButton label={t('Get started')} colors={colors} radius={radii.lg} onPress={onBegin} />
      <View style={styles.ways}>
        {onSignIn && <GhostButton label={t('I have an account')} onPress={onSignIn} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, width: '100%', alignSelf: 'center' },
  column: { maxWidth: 520 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 64 },
  half: { flex: 1 },
  rest: { flex: 1 },
  name: { flexDirection: 'row', marginTop: spacing.lg },
  line: { marginTop: spacing.xs, marginBottom: spacing.lg },
  wall: { gap: GAP, marginBottom: spacing.lg },
  brick: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.lg,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', right: 0, top: '3%', height: '180%', aspectRatio: 1 },
  crowdBeside: { height: 170 },
  people: { marginBottom: spacing.md },
  ways: { minHeight: 44, marginTop: spacing.xs },
});
