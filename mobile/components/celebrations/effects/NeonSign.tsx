/*
 * Draws a neon sign on a brick wall for a streak and lights it part by part on one scene clock.
 * planNeon gives a flicker plan for the tubes and the moments they catch, and those moments also
 * time the haptics, the rise of the light on the wall and the line of text under the sign.
 * TubeGroup turns the clock into a brightness for the parts wired together, and TubeText draws the
 * glowing letters inside it. layOut settles the widths and font sizes first, since the rows are
 * placed from them by plain arithmetic.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { Bricks } from '../art/Bricks';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { Actor } from '../kit/Actor';
import { mixHex, mixHexAlpha, withAlpha } from '../kit/colours';
import { easeInOut, span } from '../kit/motion';
import { Light } from '../kit/Light';
import { Scene } from '../kit/Scene';
import { useBoard } from '../kit/useBoard';
import { useScene } from '../kit/useScene';
import { MilestoneIcon } from '../MilestoneIcon';
import { levelOf, planNeon, type Tube } from './neonFlicker';

/**
 * The amount decides which part of the glass a colour stands for: 0.94 is the almost white core of
 * the letters, 0.62 the frame and the icon.
 */
const lighten = (colour: string, amount: number) => mixHex(colour, '#ffffff', amount);
const lightenA = (colour: string, amount: number, alpha: number) =>
  mixHexAlpha(colour, '#ffffff', amount, alpha);

/**
 * The frame, the vertical centring and the rows at the foot are all measured from this, so a new
 * height moves them together.
 */
const SIGN_HEIGHT = 436;

/** A sign on a wall comes on, tube by tube. Only the tubes flicker: the light on the wall rises once. */
export function NeonSign(props: CelebrationEffectProps) {
  const { info } = props;
  const { accent } = info;
  const { t } = useLocalization();
  const { width, height, centre } = useBoard();
  // The function itself is handed over, so React calls it on the first render and keeps the
  // result. Were it planned anew on a later render, the tubes and the beats would change in the
  // middle of the effect.
  const [{ tubes, tFrameCatch, tNumFlash, tNumCatch, tNameCatch }] = useState(planNeon);
  // The beats use the catch times of the same plan that lights the tubes, so the tap in the hand
  // falls together with the light.
  const { clock, presence } = useScene(props, {
    endMs: 4700,
    stillMs: 3400,
    beats: [
      [tFrameCatch, haptics.light],
      [tNumCatch, haptics.medium],
      [tNameCatch, haptics.light],
    ],
  });
  // A wide board counts as 430 at most, and the number of digits, not the value, decides the type
  // size.
  const { signW, numSize, numTrack, iconSize } = layOut(Math.min(width, 430), String(info.streakDays).length);
  const left = centre.x - signW / 2;
  // The sign sits 20 above the true middle to leave room for the line of text that starts 26 below
  // its foot.
  const top = centre.y - SIGN_HEIGHT / 2 - 20;
  return (
    <Scene presence={presence}>
      <View style={StyleSheet.absoluteFill}>
        <Bricks width={width} height={height} />
      </View>
      <Light
        clock={clock}
        x={centre.x}
        y={top + SIGN_HEIGHT / 2}
        size={720}
        color={accent}
        strength={0.5}
        pose={(ms) => {
          'worklet';
          // Two rises that add up to 1: a faint 0.4 until the number first flashes, then 0.6 more
          // that ends 700 ms after it catches. Neither part reads a tube's level, which is why the
          // wall does not flicker.
          return {
            opacity: 0.4 * span(ms, 300, tNumFlash) + 0.6 * easeInOut(span(ms, tNumFlash, tNumCatch + 700)),
          };
        }}
      />
      <TubeGroup clock={clock} tube={tubes.frame} style={{ left, top }}>
        <View
          style={[
            styles.frame,
            {
              width: signW,
              borderColor: lighten(accent, 0.62),
              boxShadow: `0 0 18px ${withAlpha(accent, 0.9)}, inset 0 0 18px ${withAlpha(accent, 0.55)}`,
            },
          ]}
        />
        <View style={[styles.inner, { width: signW - 24, borderColor: withAlpha(accent, 0.32) }]} />
      </TubeGroup>
      <TubeGroup clock={clock} tube={tubes.icon} style={[styles.row, { top: top + 34 }]}>
        <MilestoneIcon info={info} size={iconSize} color={lighten(accent, 0.62)} />
      </TubeGroup>
      <TubeGroup clock={clock} tube={tubes.number} style={[styles.row, { top: top + 54 + iconSize }]}>
        <TubeText
          accent={accent}
          style={{ fontSize: numSize, lineHeight: numSize + 8, letterSpacing: numTrack }}
        >
          {String(info.streakDays)}
        </TubeText>
      </TubeGroup>
      <TubeGroup clock={clock} tube={tubes.days} style={[styles.row, { top: top + 70 + iconSize + numSize }]}>
        <TubeText accent="#35E0FF" style={styles.words}>
          {t('day streak')}
        </TubeText>
      </TubeGroup>
      <TubeGroup clock={clock} tube={tubes.name} style={[styles.row, { top: top + SIGN_HEIGHT - 62 }]}>
        <TubeText accent={accent} style={styles.name}>
          {info.goalName}
        </TubeText>
      </TubeGroup>
      <Actor
        clock={clock}
        style={[styles.row, { top: top + SIGN_HEIGHT + 26 }]}
        pose={(ms) => {
          'worklet';
          // The line waits until the name, the last tube with a beat, has caught.
          return { opacity: span(ms, tNameCatch, tNameCatch + 400) };
        }}
      >
        <Text numberOfLines={2} style={styles.subline}>
          {info.subline}
        </Text>
      </Actor>
    </Scene>
  );
}

/**
 * Fits the sign to the board and the number to the sign. With a width of 390 and three digits,
 * signW is 334, the digits would fit at 137 but are capped at 100, and the icon comes to 107.
 */
function layOut(width: number, digits: number) {
  const signW = Math.min(width - 56, 360);
  // Short numbers are held back by this cap, long ones by the width. Six digits on a sign 334 wide
  // fit at 68, below their cap of 78.
  const cap = digits <= 2 ? 118 : digits === 3 ? 100 : 78;
  const numTrack = digits >= 4 ? 1 : 2;
  // Takes 28 off either side and the tracking of the digits, then counts 0.66 of the font size as
  // the width of a digit. Another font needs another factor.
  const fitting = Math.floor((signW - 56 - digits * numTrack) / (0.66 * digits));
  // The lower bound of 46 is applied last and so wins over the fitted size. The rows add iconSize
  // and numSize to their tops, so both must be the sizes that are really drawn.
  return {
    signW,
    numTrack,
    numSize: Math.max(46, Math.min(cap, fitting)),
    iconSize: Math.round(Math.min(116, Math.max(78, 0.32 * signW))),
  };
}

interface TubeGroupProps {
  clock: SharedValue<number>;
  /**
   * The flicker plan that levelOf reads at a given moment; groups with different plans light
   * independently.
   */
  tube: Tube;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Tubes that share a wire. Without current they are still there, and grey. */
const TubeGroup = ({ clock, tube, style, children }: TubeGroupProps) => (
  <Actor
    clock={clock}
    style={style}
    pose={(ms) => {
      'worklet';
      // Level 0 leaves 0.1, the grey glass. A level of 0.55 gives 0.55, and from 1.1 upwards the
      // opacity stays at 1, so a surge above that cannot push it further.
      return { opacity: 0.1 + 0.9 * Math.min(1, levelOf(ms, tube) / 1.1) };
    }}
  >
    {children}
  </Actor>
);

interface TubeTextProps {
  accent: string;
  /**
   * Goes last into both layers, so size, line height and tracking are the same in each. If they
   * differed, the core would slip out of its glow. Font scaling is off in both because layOut has
   * already fitted the size.
   */
  style: StyleProp<TextStyle>;
  /**
   * A plain string, because it is rendered twice, once for each layer.
   */
  children: string;
}

/** Glass with gas in it: a wide light, and a narrow one in its middle. */
const TubeText = ({ accent, style, children }: TubeTextProps) => (
  <View>
    <Text
      allowFontScaling={false}
      style={[
        styles.tube,
        {
          color: lightenA(accent, 0.9, 0.95),
          textShadowColor: lightenA(accent, 0.2, 0.95),
          textShadowRadius: 22,
        },
        style,
      ]}
    >
      {children}
    </Text>
    <Text
      allowFontScaling={false}
      style={[
        styles.tube,
        styles.core,
        { color: lighten(accent, 0.94), textShadowColor: lightenA(accent, 0.4, 0.95), textShadowRadius: 7 },
        style,
      ]}
    >
      {children}
    </Text>
  </View>
);

/**
 * The inner line is 24 smaller than the frame in both directions and set in by 12, so the gap is
 * even. The first text layer stays in the flow and gives the row its height, while the core lies
 * over it without taking space.
 */
const styles = StyleSheet.create({
  frame: { height: SIGN_HEIGHT, borderRadius: 34, borderWidth: 5 },
  inner: {
    position: 'absolute',
    left: 12,
    top: 12,
    height: SIGN_HEIGHT - 24,
    borderRadius: 24,
    borderWidth: 1.5,
  },
  row: { left: 0, right: 0, alignItems: 'center' },
  tube: {
    fontFamily: toFontFamily('Inter-Bold'),
    fontWeight: '700',
    textAlign: 'center',
    textShadowOffset: { width: 0, height: 0 },
  },
  core: { position: 'absolute', left: 0, right: 0 },
  words: { fontSize: 27, lineHeight: 36, letterSpacing: 1.5 },
  name: { fontSize: 18, lineHeight: 26, letterSpacing: 1 },
  subline: {
    fontFamily: toFontFamily('Inter-Regular'),
    fontSize: 16,
    lineHeight: 22,
    color: 'rgba(255, 255, 255, 0.8)',
    textAlign: 'center',
  },
});
