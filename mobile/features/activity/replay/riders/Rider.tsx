import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '#/platform/svg/svg';
import { EmojiRider } from './EmojiRider';
import { PickleRider } from './PickleRider';

interface RiderProps {
  /** What the line's style puts on the way. Without it, an arrow in the line's colour. */
  puck: string | undefined;
  color: string;
  /** Degrees from north. */
  heading: number;
  isRiding: boolean;
}

const SIZE = 34;

/** Marks where the replay is. */
export function Rider({ puck, color, heading, isRiding }: RiderProps) {
  if (puck === 'pickle') return <PickleRider />;
  if (puck) return <EmojiRider emoji={puck} spin={isRiding} />;
  return (
    <View style={[styles.rider, { transform: [{ rotate: `${heading}deg` }] }]}>
      <Svg width={SIZE} height={SIZE} viewBox="0 0 34 34">
        <Path d="M17 3a14 14 0 1 0 0 28a14 14 0 1 0 0-28" fill="#ffffff" />
        <Path
          d="M17 7L25 25L17 21L9 25Z"
          fill={color}
          stroke={color}
          strokeWidth={1.5}
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ rider: { width: SIZE, height: SIZE, pointerEvents: 'none' } });
