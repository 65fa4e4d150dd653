import type { SVGProps } from 'react';

/** Browsers draw by themselves. Where a screen has to show at once, the phone's library would only hold it up. */
export const Svg = (props: SVGProps<SVGSVGElement>) => <svg {...props} />;
export const Path = (props: SVGProps<SVGPathElement>) => <path {...props} />;
