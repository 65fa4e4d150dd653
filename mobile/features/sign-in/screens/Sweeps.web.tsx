import { SWEEPS } from './sweeps.table';

/** Browsers draw by themselves; the phone's library would only hold up the first screen. */
export const Sweeps = (size: { width: number; height: number }) => (
  <svg {...size} viewBox={SWEEPS.field} preserveAspectRatio="none">
    {SWEEPS.strokes.map(({ path, opacity }, index) => (
      <path
        key={index}
        d={path}
        stroke="white"
        strokeWidth={SWEEPS.breadth}
        strokeOpacity={opacity}
        fill="none"
      />
    ))}
  </svg>
);
