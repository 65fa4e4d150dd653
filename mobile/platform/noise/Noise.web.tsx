import { useId } from 'react';

interface NoiseProps {
  /** Another number gives another picture. */
  seed: number;
}

const GREY = '0 1.9 0 0 -0.4';

/** Grey television static over its whole place. */
export function Noise({ seed }: NoiseProps) {
  const id = useId();
  return (
    <svg aria-hidden width="100%" height="100%" style={{ position: 'absolute', inset: 0 }}>
      <filter id={id} x="0" y="0" width="100%" height="100%" colorInterpolationFilters="sRGB">
        <feTurbulence type="fractalNoise" baseFrequency="0.9" numOctaves="1" seed={seed} />
        <feColorMatrix values={`${GREY} ${GREY} ${GREY} 0 0 0 0 1`} />
      </filter>
      <rect width="100%" height="100%" filter={`url(#${id})`} />
    </svg>
  );
}
