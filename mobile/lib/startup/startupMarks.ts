type StartupRecord = { marks: [label: string, time: number][]; now: () => number };

/** Notes how far the start has come, if the app's host measures it. */
export function markStartup(label: string) {
  const { __cvReq: record } = globalThis as { __cvReq?: StartupRecord };
  record?.marks.push([label, record.now()]);
}
