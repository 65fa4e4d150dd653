export type ApiAddressInputs = {
  isDev: boolean;
  platform: string;
  /** From the build's settings. An empty text counts as none. */
  configuredUrl?: string | undefined;
  /** The machine that serves the script while developing, as "host:port". */
  bundlerHost?: string | undefined;
  /** Used by a release that has no address of its own, or one that only works on a developer's machine. */
  testingServerUrl: string;
  /** The ending of host names in the developers' private network. */
  privateHostSuffix?: string | undefined;
};

/** Throws when a release would send people's tokens and records in the clear. */
export function resolveApiBaseUrl(inputs: ApiAddressInputs): string {
  const { isDev, platform, configuredUrl, bundlerHost = '', testingServerUrl } = inputs;
  const localHosts = ['localhost', '127.0.0.1', '10.0.2.2', inputs.privateHostSuffix?.toLowerCase()];
  const isLocal = localHosts.some((host) => host && configuredUrl?.toLowerCase().includes(host));
  const remoteUrl = isLocal ? undefined : configuredUrl;

  if (!isDev) {
    const address = remoteUrl || testingServerUrl;
    if (/^http:/i.test(address)) throw new Error(`Give a release an https: address in place of ${address}.`);
    return address;
  }
  if (platform === 'android' && !remoteUrl) {
    // A cable forwards the phone's own address to this machine; an emulator reaches it by a special one.
    if (/^(127\.0\.0\.1|localhost)(:\d+)?$/.test(bundlerHost)) return 'http://127.0.0.1:5000/api';
    if (/^10\.0\.2\.2(:\d+)?$/.test(bundlerHost)) return 'http://10.0.2.2:5000/api';
  }
  return configuredUrl || 'http://localhost:5000/api';
}
