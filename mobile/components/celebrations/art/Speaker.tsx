/*
 * Draws a loudspeaker in two canvases, a frame of 300 and a cone of 240, so that the cone can be
 * moved without touching the frame. Both take the accent colour for thin rings only, and get their
 * relief from the stops of a radial gradient.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';

/** The frame of a bass speaker, in a box of 300. */
export function SpeakerFrame({ color }: { color: string }) {
  // Inside 0.78 of the radius the gradient is flat and dark; the stops beyond it shape the rim.
  const id = useId();
  return (
    <Svg width={300} height={300} viewBox="0 0 300 300">
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" r="50%">
          <Stop offset={0.78} stopColor="#0B0A14" />
          <Stop offset={0.86} stopColor="#3A3558" />
          <Stop offset={0.94} stopColor="#16142A" />
          <Stop offset={1} stopColor="#4A4470" />
        </RadialGradient>
      </Defs>
      <Circle cx={150} cy={150} r={148} fill={`url(#${id})`} />
      <Circle cx={150} cy={150} r={146} fill="none" stroke={color} strokeWidth={2.5} opacity={0.85} />
      {Array.from({ length: 8 }, (_, index) => {
        // Eight screws, 45 degrees apart and turned by half a step, so none sits straight up or
        // sideways. The first lands at about 274, 201.
        const angle = (index * Math.PI) / 4 + Math.PI / 8;
        return (
          <Circle
            key={index}
            cx={150 + Math.cos(angle) * 134}
            cy={150 + Math.sin(angle) * 134}
            r={4.5}
            fill="#8D86B8"
          />
        );
      })}
    </Svg>
  );
}

/** Its cone, which moves. */
export function SpeakerCone({ color }: { color: string }) {
  // The sharp drop from 0.82 to 0.86, about 98 to 103 units out, reads as a groove. The three thin
  // rings stay inside it.
  const id = useId();
  return (
    <Svg width={240} height={240} viewBox="0 0 240 240">
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" r="50%">
          <Stop offset={0} stopColor="#0C0A18" />
          <Stop offset={0.4} stopColor="#191531" />
          <Stop offset={0.82} stopColor="#2D2650" />
          <Stop offset={0.86} stopColor="#0D0B19" />
          <Stop offset={0.94} stopColor="#3B3466" />
          <Stop offset={1} stopColor="#100E1E" />
        </RadialGradient>
      </Defs>
      <Circle cx={120} cy={120} r={120} fill={`url(#${id})`} />
      {[58, 72, 86].map((r) => (
        <Circle key={r} cx={120} cy={120} r={r} fill="none" stroke={color} strokeWidth={1} opacity={0.22} />
      ))}
    </Svg>
  );
}
