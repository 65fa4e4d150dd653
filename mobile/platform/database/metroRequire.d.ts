interface NodeRequire {
  /** Metro's address of a worker's script. */
  unstable_resolveWorker: (path: string) => string;
}
