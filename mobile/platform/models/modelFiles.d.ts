declare module '*.glb' {
  /** The bundler's number for the file. */
  const file: number;
  export default file;
}
