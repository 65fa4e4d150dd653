import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

const INK = '#151515';

/** What a game is like, at a glance: numbers that race, or a bird between pipes. */
export const GamePicture = ({ game }: { game: ChallengeGame }) => (
  <Svg width="100%" height="100%" viewBox="0 0 160 100" preserveAspectRatio="xMidYMid slice" aria-hidden>
    {game === 'FLAPPY_BURN' ? <Flight /> : <Race />}
  </Svg>
);

const Race = () => (
  <>
    <Rect width={160} height={100} fill="#2B2140" />
    <Path d="M0 82H160V100H0Z" fill="#3A2D57" />
    {/* Over the phone, arms straight. */}
    <G stroke="#FFFFFF" strokeWidth={6} strokeLinecap="round" strokeLinejoin="round" fill="none">
      <Path d="M18 78L84 52" />
      <Path d="M84 52L82 66L88 80" />
    </G>
    <Circle cx={99} cy={47} r={8.5} fill="#FFFFFF" />
    <Rect x={96} y={79} width={22} height={4} rx={2} fill="#F5B400" />
    <Path d="M120 12a12 12 0 1 1 -0.1 0" stroke="rgba(255,255,255,0.25)" strokeWidth={5} fill="none" />
    <Path
      d="M120 12a12 12 0 0 1 7.4 21.4"
      stroke="#F5B400"
      strokeWidth={5}
      strokeLinecap="round"
      fill="none"
    />
  </>
);

const Flight = () => (
  <>
    <Defs>
      <LinearGradient id="start-sky" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#3A7BD5" />
        <Stop offset="1" stopColor="#A8E0FF" />
      </LinearGradient>
    </Defs>
    <Rect width={160} height={100} fill="url(#start-sky)" />
    <Circle cx={26} cy={24} r={9} fill="#FFFFFF" opacity={0.8} />
    <Circle cx={38} cy={27} r={7} fill="#FFFFFF" opacity={0.8} />
    <G fill="#3DBE6C" stroke={INK} strokeWidth={2}>
      <Rect x={104} y={-4} width={24} height={44} />
      <Rect x={100} y={34} width={32} height={9} rx={3} />
      <Rect x={104} y={86} width={24} height={30} />
      <Rect x={100} y={80} width={32} height={9} rx={3} />
    </G>
    <G transform="translate(46 46)">
      <Rect width={24} height={30} rx={9} fill="#FFFFFF" stroke={INK} strokeWidth={2.6} />
      <Path d="M1.4 7H22.6V13H1.4Z" fill="#FFBF00" stroke={INK} strokeWidth={2} />
      <Circle cx={10} cy={19} r={1.7} fill={INK} />
      <Circle cx={18} cy={19} r={1.7} fill={INK} />
      <Path d="M11 24Q14 26.5 17 24" stroke={INK} strokeWidth={2} strokeLinecap="round" fill="none" />
      <Path d="M4 16C-8 8 -14 14 -12 22C-8 22 0 24 4 20Z" fill="#FFFFFF" stroke={INK} strokeWidth={2.4} />
    </G>
  </>
);
