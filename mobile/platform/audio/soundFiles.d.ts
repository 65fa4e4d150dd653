declare module '*.wav' {
  /** The bundler's number for the file. */
  const file: number;
  export default file;
}

declare module '*.mp3' {
  /** The bundler's number for the file. */
  const file: number;
  export default file;
}
