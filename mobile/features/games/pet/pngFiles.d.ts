/**
 * Lets TypeScript accept imported PNG files, which React Native hands over as asset numbers.
 */
declare module '*.png' {
  const file: number;
  export default file;
}
