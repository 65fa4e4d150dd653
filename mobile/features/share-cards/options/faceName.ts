/** "CV-AbrilFatface" is called "Abril Fatface", and "Inter-ExtraBold" "Inter". */
export const faceName = (family: string): string =>
  family
    .replace(/^CV-/, '')
    .replace(/-.*$/, '')
    .replace(/([a-z])([A-Z\d])|(\d)([A-Z][a-z])/g, '$1$3 $2$4');
