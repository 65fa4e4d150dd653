declare module '*.ttf' {
  /** The bundler's number for the file. */
  const file: number;
  export default file;
}

declare module '*.woff2' {
  /** The file's address: only browsers take these. */
  const file: string;
  export default file;
}
